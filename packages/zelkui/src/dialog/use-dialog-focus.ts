import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** Screen readers only find a new view once the screen's transition has ended. */
const TRANSITION = 300;

/** Moves the screen reader's focus into the dialog. The system gives it back when the screen below returns. */
export function useDialogFocus() {
  const ref = useRef<View>(null);
  useEffect(() => {
    const timer = setTimeout(() => {
      if (ref.current) AccessibilityInfo.sendAccessibilityEvent(ref.current, 'focus');
    }, TRANSITION);
    return () => clearTimeout(timer);
  }, []);
  return ref;
}
