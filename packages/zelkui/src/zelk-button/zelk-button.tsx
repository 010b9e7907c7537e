import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { colorFromTheme } from '../style/color-from-theme';
import { maxFontSizeMultiplier as kitFontScale } from '../style/max-font-size-multiplier';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography, type TypographyName } from '../typography';
import { ButtonVariant } from './button-variant';
import { variantLooks } from './variant-looks';

interface ZelkButtonProps {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  variant?: ButtonVariant;
  /** Stand before and after the label. */
  decorations?: { left?: ReactNode; right?: ReactNode };
  /** Fills the room that the parent gives, in equal shares with its like. */
  fixedWidth?: boolean;
  typoOverride?: TypographyName;
  maxFontSizeMultiplier?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityHint?: string;
  testID?: string;
}

/** Text buttons are as low as their line. */
const TOUCH_AREA = { top: 12, bottom: 12, left: 8, right: 8 };

export function ZelkButton({
  title,
  onPress,
  disabled = false,
  variant = ButtonVariant.Contained,
  decorations,
  fixedWidth = false,
  typoOverride = Typography.ButtonLabel,
  maxFontSizeMultiplier,
  style,
  accessibilityHint,
  testID = title,
}: ZelkButtonProps) {
  const theme = useTheme();
  const look = variantLooks[variant];
  const state = disabled ? 1 : 0;
  const box: ViewStyle = {
    backgroundColor: colorFromTheme(theme, look.background?.[state]) ?? 'transparent',
    borderColor: colorFromTheme(theme, look.border?.[state]),
    borderWidth: look.border && 1,
    borderRadius: look.borderRadius,
    opacity: disabled ? 0.3 : 1,
  };

  return (
    <Touchable
      accessible
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityHint={accessibilityHint}
      activeOpacity={1}
      disabled={disabled}
      hitSlop={TOUCH_AREA}
      onPress={() => onPress?.()}
      style={[styles.button, fixedWidth ? styles.grows : styles.shrinks, box, style]}
      testID={testID}
    >
      <View style={[styles.content, look.padding]}>
        {decorations?.left && <View style={styles.left}>{decorations.left}</View>}
        <Text
          typo={typoOverride}
          color={look.label[state]}
          underline={look.underline}
          maxFontSizeMultiplier={kitFontScale() ?? maxFontSizeMultiplier}
          style={styles.label}
        >
          {title}
        </Text>
        {decorations?.right && <View style={styles.right}>{decorations.right}</View>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  grows: { flex: 1 },
  shrinks: { flexShrink: 1 },
  content: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  left: { marginEnd: 8 },
  label: { flexShrink: 1, textAlign: 'center' },
  right: { marginStart: 8 },
});
