import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Listeners } from '../listeners';
import { pageStorage } from '../page-storage';
import type { LayoutDirection, LayoutDirectionRootProps, LeftToRightProps } from './types';

const STORED = 'layout-direction';
const listeners = new Listeners<void>();
document.documentElement.dir = pageStorage.getItem(STORED) ?? 'ltr';

export const layoutDirection: LayoutDirection = {
  isRTL: () => document.documentElement.dir === 'rtl',
  setRTL(isRTL) {
    const direction = isRTL ? 'rtl' : 'ltr';
    pageStorage.setItem(STORED, direction);
    document.documentElement.dir = direction;
    listeners.emit();
  },
  setLanguage(locale) {
    document.documentElement.lang = locale;
  },
  reloadApp: () => window.location.reload(),
};

export function LayoutDirectionRoot({ children }: LayoutDirectionRootProps) {
  const isRTL = useSyncExternalStore(subscribe, layoutDirection.isRTL);
  return (
    <View {...(isRTL ? rightToLeft : leftToRight)} style={styles.root}>
      {children}
    </View>
  );
}

export function LeftToRight({ style, children }: LeftToRightProps) {
  return (
    <View {...leftToRight} style={style}>
      {children}
    </View>
  );
}

// react-native-web's own property, from which everything below takes what "start" and "end" mean.
const leftToRight = { dir: 'ltr' };
const rightToLeft = { dir: 'rtl' };

function subscribe(listener: () => void) {
  const subscription = listeners.add(listener);
  return () => subscription.remove();
}

const styles = StyleSheet.create({ root: { flex: 1 } });
