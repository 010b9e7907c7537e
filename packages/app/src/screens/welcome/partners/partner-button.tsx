import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { Partner } from '#/wire/src/editions';
import { Button, type ButtonProps } from '#/zelkui/src/button/button';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { partnerLooks } from './partner-looks';

/** As wide as the screen, in the look that the partner's ground asks for. */
export function PartnerButton({ partnerType, style, ...rest }: ButtonProps & { partnerType: Partner }) {
  const theme = useTheme();
  const { isLight, buttonColor } = partnerLooks[partnerType];
  return (
    <Button
      invert={!isLight}
      borderRadius={6}
      numberOfLinesOverride={0}
      style={[styles.button, buttonColor && { backgroundColor: colorFromTheme(theme, buttonColor) }, style]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ button: { minHeight: 48 } });
