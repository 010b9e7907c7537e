import { NavService } from '#/navigation/src/nav-service';
import type { LoginAlert } from '#/services/src/contracts/login';
import { Routes } from '#/services/src/routes';

interface PopupLook {
  bodyTextAlignment?: 'center';
}

export function raisePopup(alert: LoginAlert, look?: PopupLook): void {
  const { title, message, primaryCTA, secondaryCTA, submitTestID } = alert;
  NavService.navigate(Routes.PopupModal, {
    title,
    body: message,
    submitTestID,
    primaryButtonTitle: primaryCTA.text,
    onPressPrimary: primaryCTA.onPress,
    secondaryButtonTitle: secondaryCTA?.text,
    onPressSecondary: secondaryCTA?.onPress,
    onCancel: () => {},
    showClose: true,
    isStickyCTA: false,
    ...look,
  });
}
