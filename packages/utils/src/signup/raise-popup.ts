import { NavService } from '#/navigation/src/nav-service';
import type { LoginAlert } from '#/services/src/contracts/login';
import { Routes } from '#/services/src/routes';

interface PopupLook {
  bodyTextAlignment?: 'center';
}

export function raisePopup({ title, message, primaryCTA, secondaryCTA, submitTestID }: LoginAlert, look?: PopupLook) {
  NavService.navigate(Routes.PopupModal, {
    title,
    body: message,
    submitTestID,
    primaryButtonTitle: primaryCTA.text,
    onPressPrimary: primaryCTA.onPress ?? closeModal,
    secondaryButtonTitle: secondaryCTA?.text,
    onPressSecondary: secondaryCTA?.onPress,
    onCancel: () => {},
    showClose: true,
    isStickyCTA: false,
    ...look,
  });
}

function closeModal(close: () => void): void {
  close();
}
