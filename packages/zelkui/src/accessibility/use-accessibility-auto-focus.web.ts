import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** A ref for the element on which a screen reader starts when the screen opens. */
export function useAccessibilityAutoFocus(isEnabled = true, _delay?: number) {
  const ref = useRef<View>(null);
  useEffect(() => {
    // In a browser the view is its element.
    const element: unknown = ref.current;
    if (!isEnabled || !(element instanceof HTMLElement)) return;
    // A browser has one focus for reader and keyboard; whoever is typing keeps it.
    if (document.activeElement?.matches('input, textarea')) return;
    element.tabIndex = -1;
    // It is no control: nothing happens to it when a key is pressed.
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }, [isEnabled]);
  return ref;
}
