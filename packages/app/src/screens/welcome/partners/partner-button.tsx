import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { type Partner, PartnerType } from '#/wire/src/editions';
import { Button, type ButtonProps } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { partnerLooks } from './partner-looks';

/** As wide as the screen, in the look that the partner's ground asks for. */
export function PartnerButton({ partnerType, style, ...rest }: ButtonProps & { partnerType: Partner }) {
  const theme = useTheme();
  return (
    <Button
      invert={!partnerLooks[partnerType].isLight}
      borderRadius={6}
      numberOfLinesOverride={0}
      style={[
        styles.button,
        partnerType === PartnerType.WENDRIL && { backgroundColor: colorFromTheme(theme, Color.Blue45) },
        style,
      ]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ button: { minHeight: 48 } });
