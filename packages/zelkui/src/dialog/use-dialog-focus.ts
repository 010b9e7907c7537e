import { useAccessibilityAutoFocus } from '../accessibility/use-accessibility-auto-focus';

/** Moves the screen reader's focus into the dialog. The system gives it back when the screen below returns. */
export function useDialogFocus() {
  return useAccessibilityAutoFocus();
}
