import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Listeners } from '../listeners';

/** A page has no splash screen of the system's: it lays its own over the app, until the app hides it. */
export function SplashCover({ children }: PropsWithChildren) {
  const [isHidden, setHidden] = useState(false);
  useEffect(() => {
    const subscription = hiding.add(() => setHidden(true));
    return () => subscription.remove();
  }, []);
  return isHidden ? null : <View style={StyleSheet.absoluteFill}>{children}</View>;
}

export const hiding = new Listeners<void>();
