/*
 * Lays out two buttons in a ScreenFooter and keeps no state: the texts and both press handlers
 * come from the props.
 */
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

/**
 * The texts go to the buttons as they are, with no default here, so an absent one leaves its
 * button without a title.
 */
interface FooterProps {
  okText?: string;
  cancelText?: string;
  onOkPress: () => void;
  onCancelPress: () => void;
}

/** Under a photo to review: take another, or go on with this one. */
export function Footer({ okText, cancelText, onOkPress, onCancelPress }: FooterProps) {
  return (
    <ScreenFooter>
      <ZelkButton
        title={cancelText}
        variant={ButtonVariant.Outlined}
        testID="review_picture_button.retake"
        onPress={onCancelPress}
      />
      <ZelkButton title={okText} testID="review_picture_button" onPress={onOkPress} />
    </ScreenFooter>
  );
}
