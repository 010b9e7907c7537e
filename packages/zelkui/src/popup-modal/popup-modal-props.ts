import type { ReactNode } from 'react';
import type { ButtonType } from '../button/button-type';
import type { ColorName } from '../color';
import type { TextAlign } from '../text/text-align';
import type { TypographyName } from '../typography';

/** Gets the function that closes the popup; without a call of it the popup stays. */
type OnPress = (closeModal: () => void) => void;

export interface PopupTextProps {
  body?: string;
  secondaryBody?: string;
  /** Plain text in place of Markdown. */
  useTextForBody?: boolean;
  bodyTextAlignment?: TextAlign;
  secondaryBodyTextAlignment?: TextAlign;
  bodyTextColorOverride?: ColorName;
  isTextWithDirection?: boolean;
}

export interface PopupButtonsProps {
  primaryButtonTitle?: string;
  onPressPrimary?: OnPress;
  submitTestID?: string;
  primaryButtonBackgroundColor?: ColorName;
  secondaryButtonTitle?: string;
  onPressSecondary?: OnPress;
  secondaryTestID?: string;
  buttonType?: ButtonType;
  isStickyCTA?: boolean;
  isSecondaryButtonStickyCTA?: boolean;
  disabled?: boolean;
}

export interface PopupModalProps extends PopupTextProps, PopupButtonsProps {
  title?: string;
  titleTypo?: TypographyName;
  titleOverride?: ReactNode;
  renderTopIcon?: () => ReactNode;
  children?: ReactNode;
  bodyOverride?: ReactNode;
  buttonsOverride?: ReactNode;
  showClose?: boolean;
  enableBackdropPress?: boolean;
  showFromBottom?: boolean;
  /** Called once the popup is closed by its cross, the backdrop or hardware back. */
  onCancel?: () => void;
  /** Called in place of `onCancel` when no control of the popup closed it: for some callers cancelling means "go on". */
  onDismiss?: () => void;
  onOpen?: () => void;
  testID?: string;
}
