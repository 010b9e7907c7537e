import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { FiltersIcon } from '#/zelkui/src/vector-icons/filters-icon';
import type { SchedulerFilters } from '../slots/free-times';

/** Opens the filters, and counts those that are not as they were. */
export function FiltersButton({ filters, onPress }: { filters: SchedulerFilters; onPress: () => void }) {
  const theme = useTheme();
  const title = Container.getInstance(Ids.Content).getString('scheduler.v2.filters.title', 'Filters');
  const changed = Object.values({ ...filters }).filter((filter) => filter.selected !== filter.default).length;
  return (
    <Touchable accessibilityRole="button" style={styles.button} onPress={onPress}>
      <Text typo={Typography.ButtonLabel}>{changed > 0 ? `${title} (${changed})` : title}</Text>
      <FiltersIcon size={20} stroke={colorFromTheme(theme, Color.VensaBlue15)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.inGroup,
    minHeight: 44,
    minWidth: 44,
  },
});
