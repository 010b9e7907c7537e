import { FlatList, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { serviceNow } from '#/utils/src/dates/service-time';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { Day, DaySelection } from './slot-calendar';

interface DayPickerProps {
  scheduledItems: Day[];
  selectedItem: DaySelection;
  onItemSelect: (day: DaySelection) => void;
}

/** The days that have free time, side by side. */
export function DayPicker({ scheduledItems, selectedItem, onItemSelect }: DayPickerProps) {
  const theme = useTheme();
  const { chosenDay, otherDay } = getEditionLook().slots;
  const selected = colorFromTheme(theme, chosenDay);
  const other = colorFromTheme(theme, otherDay);
  return (
    <FlatList
      horizontal
      role="radiogroup"
      data={scheduledItems}
      extraData={selectedItem.index}
      keyExtractor={({ date }) => date}
      initialNumToRender={4}
      showsHorizontalScrollIndicator={false}
      style={styles.picker}
      contentContainerStyle={styles.days}
      renderItem={({ item: { date }, index }) => {
        const isSelected = index === selectedItem.index;
        return (
          <Touchable
            accessible
            accessibilityRole="radio"
            accessibilityState={{ checked: isSelected }}
            testID={`scheduler.day.${index}`}
            style={[styles.day, { borderColor: isSelected ? selected : other, borderWidth: isSelected ? 2 : 1 }]}
            onPress={() => onItemSelect({ date, index })}
          >
            <Text typo={Typography.BodyMobileBold}>{getTitle(date)}</Text>
            <Text typo={Typography.BodyMobile}>{dayjs(date).format('MMM DD')}</Text>
          </Touchable>
        );
      }}
    />
  );
}

function getTitle(date: string): string {
  const content = Container.getInstance(Ids.Content);
  const today = dayjs(serviceNow());
  if (today.isSame(date, 'day')) return content.getString('scheduler.v2.day.picker.today', 'Today');
  const isTomorrow = today.add(1, 'day').isSame(date, 'day');
  return isTomorrow ? content.getString('scheduler.v2.day.picker.tomorrow', 'Tomorrow') : dayjs(date).format('ddd');
}

const styles = StyleSheet.create({
  // The days slide out under the screen's edges.
  picker: { marginHorizontal: -Spacing.margin },
  days: { gap: Spacing.inCard, paddingHorizontal: Spacing.margin },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.tight,
    minWidth: 104,
    height: 96,
    paddingHorizontal: Spacing.inGroup,
    borderRadius: 8,
  },
});
