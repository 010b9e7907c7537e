import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { MovingView, type MovingViewProps } from '../moving-view/moving-view';
import { useDialogFocus } from './use-dialog-focus';

interface DialogProps extends MovingViewProps {
  /** What a screen reader says when the dialog opens. */
  label?: string;
}

/**
 * The box of every popup, drawer and sheet. Screen readers and the keyboard stay inside it while it is open, and their
 * own gestures for leaving do what hardware back does.
 */
export function Dialog({ label, ...rest }: DialogProps) {
  return (
    <MovingView
      ref={useDialogFocus()}
      role="dialog"
      aria-modal
      aria-label={label}
      accessibilityViewIsModal
      onAccessibilityEscape={handleHardwareBack}
      {...rest}
    />
  );
}
