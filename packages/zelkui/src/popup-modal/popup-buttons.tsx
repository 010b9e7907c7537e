import { NavigationRouteContext } from '@react-navigation/core';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { getActiveRoute } from '#/navigation/src/get-active-route';
import { NavService } from '#/navigation/src/nav-service';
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
  const ownKey = useContext(NavigationRouteContext)?.key;
  // A double tap's second half comes while the popup, already answered, still fades out.
  const once = (onPress: PopupButtonsProps['onPressPrimary']) => () => {
    if (!ownKey || getActiveRoute(NavService.getState())?.key === ownKey) onPress?.(closeModal);
  };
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
          onPress={once(onPressPrimary)}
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
          onPress={once(onPressSecondary)}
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
