import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { cssFamily } from '#/theme/src/fonts/css-family';
import { getFontBasedOnPartner } from '#/utils/src/editions/get-font-based-on-partner';
import type { Partner } from '#/wire/src/editions';
import { Color } from '#/zelkui/src/color';
import { Text, type TextProps } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { partnerLooks } from './partner-looks';

/** Set in the partner's own face for titles. */
export function PartnerTitle({ partnerType, ...rest }: TextProps & { partnerType: Partner }) {
  const { isLight } = partnerLooks[partnerType];
  const fontFamily = cssFamily(getFontBasedOnPartner(useTheme(), partnerType));
  return (
    <Text
      typo={Typography.H1Mobile}
      color={isLight ? Color.TextGeneral : Color.TextOverChat}
      align="center"
      accessibilityRole="header"
      // White letters look thinner than dark ones.
      style={[styles.title, { fontFamily, fontWeight: isLight ? 'normal' : 'bold' }]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 8 } });
