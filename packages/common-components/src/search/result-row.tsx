import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Touchable, type TouchableProps } from '#/zelkui/src/touchable/touchable';

/** The frame of a search result, with the line under it. */
export function ResultRow({ style, ...rest }: TouchableProps) {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  return <Touchable accessible accessibilityRole="button" style={[styles.row, { borderColor }, style]} {...rest} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 80,
    marginHorizontal: Spacing.margin,
    paddingVertical: Spacing.inGroup,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
