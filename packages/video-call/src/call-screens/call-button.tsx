/*
 * Draws a round icon button whose colours come from the theme and depend on its state. The label
 * is not drawn; it reaches assistive technology only.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { VectorIcon } from '#/zelkui/src/vector-icons/vector-icon';

interface CallButtonProps {
  drawing: ComponentProps<typeof VectorIcon>['drawing'];
  label: string;
  onPress: () => void;
  /** A device that is off, on a light ground, so that it is seen at a glance. */
  isOff?: boolean;
  /**
   * Wins over `isOff` when both are set, since the colours are chosen by asking for danger first.
   */
  isDanger?: boolean;
  /**
   * Blocks presses and also dims the button to 0.4 opacity.
   */
  disabled?: boolean;
}

/** A round control over the picture of a call. */
export function CallButton({ drawing, label, onPress, isOff, isDanger, disabled }: CallButtonProps) {
  const theme = useTheme();
  // Each pair is the ground first and the icon's stroke second; swapping them would invert the
  // button.
  const [ground, ink] = isDanger
    ? [Color.VensaTextError, Color.TextOverAction]
    : isOff
      ? [Color.Gray100, Color.Gray10]
      : [Color.Neutral_20, Color.Gray100];
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, { backgroundColor: colorFromTheme(theme, ground) }, disabled && styles.disabled]}
    >
      <VectorIcon drawing={drawing} stroke={colorFromTheme(theme, ink)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
});
