import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Screen readers only find a new view once the screen's transition has ended. */
const TRANSITION = 300;

/** A ref for the element on which a screen reader starts when the screen opens. */
export function useAccessibilityAutoFocus(isEnabled = true, delay = TRANSITION) {
  const ref = useRef<View>(null);
  useEffect(() => {
    if (!isEnabled) return;
    const timer = setTimeout(() => {
      if (ref.current) AccessibilityInfo.sendAccessibilityEvent(ref.current, 'focus');
    }, delay);
    return () => clearTimeout(timer);
  }, [isEnabled, delay]);
  return ref;
}
