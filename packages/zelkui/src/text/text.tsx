import type { ComponentPropsWithRef } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { headingLevel } from '../accessibility/heading-level';
import { Color, type ColorName } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { fontForReader } from '../style/font-for-reader';
import { maxFontSizeMultiplier } from '../style/max-font-size-multiplier';
import { rawTypoFromTheme } from '../style/raw-typo-from-theme';
import { Typography, type TypographyName } from '../typography';
import { PlatformText } from './platform-text';
import { type TextAlign, textAlign } from './text-align';

export interface TextProps extends ComponentPropsWithRef<typeof PlatformText> {
  typo?: TypographyName;
  color?: ColorName;
  align?: TextAlign;
  underline?: boolean;
}

/** Every text of the app. Its look is a type style and a colour of the theme. */
export function Text({
  typo = Typography.SystemRegular,
  color = Color.TextGeneral,
  align,
  underline,
  style,
  ...rest
}: TextProps) {
  const theme = useTheme();
  const look = StyleSheet.flatten([
    rawTypoFromTheme(theme, typo).raw,
    { color: colorFromTheme(theme, color), textAlign: textAlign(align) },
    underline && { textDecorationLine: 'underline' as const },
    style,
  ]);
  const largest = rest.allowFontScaling === false ? 1 : (rest.maxFontSizeMultiplier ?? maxFontSizeMultiplier());
  return (
    <PlatformText
      {...headingLevel(typo, rest.accessibilityRole)}
      {...rest}
      maxFontSizeMultiplier={largest}
      style={fontForReader(look, largest)}
    />
  );
}
