import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useClosing } from '../dialog/use-closing';

interface WrapperOptions {
  enableBackdropPress: boolean;
  /** Hardware back closes the drawer; otherwise it does nothing. */
  enableBackPress: boolean;
  /** Told when the drawer's content closes it, and when the member does and there is no `onCancel`. */
  closeDrawer?: () => void;
  /** Told when the member closes the drawer. */
  onCancel?: () => void;
}

/** How drawers close: by their X, the backdrop, hardware back or their content; once, and only themselves. */
export function useWrapper({ enableBackdropPress, enableBackPress, closeDrawer, onCancel }: WrapperOptions) {
  const close = useClosing();
  const cancel = () => close({ before: onCancel ?? closeDrawer });
  useHardwareBack(() => {
    if (enableBackPress) cancel();
    return true;
  });
  return {
    cancel,
    handleBackdropPress: enableBackdropPress ? cancel : undefined,
    handleCloseDrawer: () => close({ before: closeDrawer }),
  };
}
