import { NavigationContext } from '@react-navigation/core';
import { useContext, useEffect, useRef, useState } from 'react';

interface BackListener {
  order: number;
  onBack: () => boolean;
}

const listeners = new Set<BackListener>();
let components = 0;

/**
 * Asks `onBack` first when hardware back is pressed while the component's own screen is focused; true consumes the
 * press. Of several on one screen the innermost is asked first, so an open panel folds before its screen closes.
 */
export function useHardwareBack(onBack: () => boolean): void {
  const navigation = useContext(NavigationContext);
  const latest = useRef(onBack);
  // Parents are drawn before their children, unlike effects, which run in the other order.
  const [order] = useState(() => {
    components += 1;
    return components;
  });
  useEffect(() => {
    latest.current = onBack;
  });
  useEffect(() => {
    const listener = { order, onBack: () => (navigation?.isFocused() ?? true) && latest.current() };
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }, [order, navigation]);
}

/** What the navigation container does with a press before the navigator may go back a screen. */
export function handleHardwareBack(): boolean {
  return [...listeners].sort((a, b) => b.order - a.order).some((listener) => listener.onBack());
}
