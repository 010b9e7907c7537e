/*
 * Draws the button that leads to the next step, in one of two looks. By default it hands
 * everything to `ZelkButton`; with `invert` it builds a bordered button of its own from theme
 * colours, and then has to take care of the disabled state itself.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

interface ContinueButtonProps {
  title: string;
  onPress: () => void;
  /** The look of the answers that it stands among. */
  invert?: boolean;
  disabled?: boolean;
  /**
   * Applied to the outermost element in both looks, as it orders the button among its siblings.
   */
  zIndex?: number;
  testId?: string;
}

/** Moves a step-by-step screen on. */
export function ContinueButton({
  title,
  onPress,
  invert = false,
  disabled = false,
  zIndex = 0,
  testId,
}: ContinueButtonProps) {
  // Has to stay above the early return: hooks must run in the same order on every render, even if
  // `invert` changes.
  const theme = useTheme();
  const look = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.GeneralBorder),
  };
  if (!invert)
    return <ZelkButton title={title} disabled={disabled} onPress={onPress} style={{ zIndex }} testID={testId} />;
  // Disabling takes two steps here: the cover fades the button to half, and the touchable stops
  // the presses.
  return (
    <View style={[styles.cover, { zIndex, opacity: disabled ? 0.5 : 1 }]}>
      <Touchable
        accessible
        accessibilityRole="button"
        disabled={disabled}
        onPress={onPress}
        testID={testId}
        style={[styles.button, look]}
      >
        <Text typo={Typography.WebBody} color={Color.TextGeneral} align="center">
          {title}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { width: '100%' },
  button: { justifyContent: 'center', minHeight: 56, paddingHorizontal: 20, borderWidth: 1, borderRadius: 6 },
});
