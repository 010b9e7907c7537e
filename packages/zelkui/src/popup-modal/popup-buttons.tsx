import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Button } from '../button/button';
import { ButtonType } from '../button/button-type';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import type { PopupButtonsProps } from './popup-modal-props';

interface Props extends PopupButtonsProps {
  closeModal: () => void;
}

export function PopupButtons({
  primaryButtonTitle,
  onPressPrimary,
  submitTestID = 'popupModal.primary.button',
  primaryButtonBackgroundColor,
  secondaryButtonTitle,
  onPressSecondary,
  secondaryTestID = 'popupModal.secondary.button',
  buttonType,
  isStickyCTA = false,
  isSecondaryButtonStickyCTA = false,
  disabled = false,
  closeModal,
}: Props) {
  const theme = useTheme();
  if (!primaryButtonTitle && !secondaryButtonTitle) return null;
  const ground = isStickyCTA ? Color.BackgroundInputArea : Color.BackgroundNotChat;
  // Types without a ground of their own write in white.
  const primaryGround = primaryButtonBackgroundColor ?? (isStickyCTA ? undefined : Color.BrandPrimary);
  return (
    <View style={[styles.area, { backgroundColor: colorFromTheme(theme, ground) }]}>
      {primaryButtonTitle && (
        <Button
          type={buttonType ?? ButtonType.Primary}
          invert={isStickyCTA}
          disabled={disabled}
          testID={submitTestID}
          style={[styles.button, primaryGround && { backgroundColor: colorFromTheme(theme, primaryGround) }]}
          onPress={() => onPressPrimary?.(closeModal)}
        >
          {primaryButtonTitle}
        </Button>
      )}
      {secondaryButtonTitle && (
        <Button
          type={buttonType ?? ButtonType.Inline}
          invert={isSecondaryButtonStickyCTA}
          disabled={disabled}
          testID={secondaryTestID}
          style={[styles.button, primaryButtonTitle && styles.secondButton]}
          onPress={() => onPressSecondary?.(closeModal)}
        >
          {secondaryButtonTitle}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', padding: 20, borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  button: { minWidth: 80, minHeight: 44 },
  secondButton: { marginTop: 20 },
});
