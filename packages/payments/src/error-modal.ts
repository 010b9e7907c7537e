import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { Typography } from '#/zelkui/src/typography';

interface PaymentError {
  title?: string;
  message?: string;
  /** Adds a first button; without it the popup can only be closed. */
  buttonTitle?: string;
}

/** Shows what went wrong with a payment. Called once a failure, never while drawing. The button closes the popup before it acts. */
export function ErrorModal({ title, message, buttonTitle }: PaymentError, onButtonPress?: () => void): void {
  const close = Container.getInstance(Ids.Content).getString('common.close');
  NavService.navigate(Routes.PopupModal, {
    title,
    body: message,
    primaryButtonTitle: buttonTitle || close,
    secondaryButtonTitle: buttonTitle ? close : undefined,
    titleTypo: Typography.SystemBoldTitle,
    bodyTextAlignment: 'center',
    bodyTextColorOverride: Color.TextGeneral,
    primaryButtonBackgroundColor: Color.TextGeneral,
    buttonType: ButtonType.Bold,
    enableBackdropPress: true,
    isSecondaryButtonStickyCTA: true,
    onPressPrimary: (closePopup) => {
      closePopup();
      if (buttonTitle) onButtonPress?.();
    },
    onPressSecondary: (closePopup) => closePopup(),
  });
}
