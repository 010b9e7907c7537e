/*
 * Draws five grey rows in place of the care options, each with a round spot and two bars. The
 * colour comes from the theme, and nothing here depends on data, so the rows can be shown before
 * any reply.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { View } from '#/zelkui/src/view/view';

/** Keeps the place of the care options while they load. */
export function ButtonsLoader() {
  return (
    <View testID="home_buttons_loader">
      {[1, 2, 3, 4, 5].map((row) => (
        <ButtonSkeleton key={row} />
      ))}
    </View>
  );
}

/**
 * The border takes its colour from the theme at each render, so it can't be part of the static
 * styles below.
 */
function ButtonSkeleton() {
  const borderColor = colorFromTheme(useTheme(), Color.GeneralSubtle);
  return (
    <View style={[styles.row, { borderColor }]}>
      <View backgroundColor={Color.GeneralSubtle} width={20} height={20} borderRadius={10} style={styles.circle} />
      <View style={styles.bars}>
        <View backgroundColor={Color.GeneralSubtle} width={82} height={7} borderRadius={4} />
        <View backgroundColor={Color.GeneralSubtle} width={187} height={7} borderRadius={4} />
      </View>
    </View>
  );
}

/**
 * The fixed height includes the border, so the five rows take 5 × 88 = 440 points.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 30,
    height: 88,
    paddingHorizontal: Spacing.margin,
    borderBottomWidth: 1,
  },
  circle: { marginStart: 14 },
  bars: { gap: Spacing.betweenCards },
});
