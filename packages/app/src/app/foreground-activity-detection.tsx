import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getForegroundIdleService } from '../services/idle/idle';
import { InactivityTimer } from './inactivity-timer';

/** Sees every touch in the app, so that the idle lock knows how long there was none. */
export function ForegroundActivityDetection({ children }: PropsWithChildren) {
  const [timer] = useState(() => new InactivityTimer(getForegroundIdleService()));

  useEffect(() => getForegroundIdleService().registerIdleDetectionProvider(timer), [timer]);

  // Asked for every touch that starts or moves; the answer leaves the touch to whatever lies below.
  const noteTouch = () => {
    timer.restart();
    return false;
  };
  return (
    <View onStartShouldSetResponderCapture={noteTouch} onMoveShouldSetResponderCapture={noteTouch} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
