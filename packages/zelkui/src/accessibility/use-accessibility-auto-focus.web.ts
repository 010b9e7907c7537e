import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** A ref for the element on which a screen reader starts when the screen opens. */
export function useAccessibilityAutoFocus(isEnabled = true) {
  const ref = useRef<View>(null);
  useEffect(() => {
    // In a browser the view is its element.
    const element: unknown = ref.current;
    if (!isEnabled || !(element instanceof HTMLElement)) return;
    element.tabIndex = -1;
    element.focus({ preventScroll: true });
  }, [isEnabled]);
  return ref;
}
