import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Directions, Gesture, GestureDetector } from 'react-native-gesture-handler';
import { Pagination } from '#/common-components/src/pagination/pagination';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { getLang } from '#/utils/src/locale/get-lang';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { DAYS_PER_PAGE, type Day } from './day-list';

interface DayPickerProps {
  days: Day[];
  shownDay: number;
  onPress: (index: number) => void;
}

/** Two weeks at a time, turned over by a swipe or the arrows. */
export function DayPicker({ days, shownDay, onPress }: DayPickerProps) {
  const [page, setPage] = useState(() => Math.max(0, Math.trunc(shownDay / DAYS_PER_PAGE)));
  const count = Math.ceil(days.length / DAYS_PER_PAGE);
  const turn = (by: number) => setPage(Math.min(count - 1, Math.max(0, page + by)));
  const ahead = layoutDirection.isRTL() ? Directions.RIGHT : Directions.LEFT;
  const back = layoutDirection.isRTL() ? Directions.LEFT : Directions.RIGHT;
  const swipe = Gesture.Race(
    Gesture.Fling()
      .direction(ahead)
      .runOnJS(true)
      .onEnd(() => turn(1)),
    Gesture.Fling()
      .direction(back)
      .runOnJS(true)
      .onEnd(() => turn(-1)),
  );
  const content = Container.getInstance(Ids.Content);
  const first = page * DAYS_PER_PAGE;

  return (
    <View style={styles.picker}>
      <View style={styles.row}>
        <Arrow
          orientation="left"
          label={content.getString('scheduler.screen.days.former')}
          disabled={page === 0}
          onPress={() => turn(-1)}
        />
        <GestureDetector gesture={swipe}>
          <View role="radiogroup" style={styles.days}>
            {days.slice(first, first + DAYS_PER_PAGE).map((day, index) => (
              <DayItem
                key={day.date.getTime()}
                day={day}
                index={first + index}
                isSelected={first + index === shownDay}
                onPress={onPress}
              />
            ))}
          </View>
        </GestureDetector>
        <Arrow
          orientation="right"
          label={content.getString('scheduler.screen.days.later')}
          disabled={page === count - 1}
          onPress={() => turn(1)}
        />
      </View>
      <Pagination count={count} active={page} accessibilityLabel={content.getString('scheduler.screen.days.page')} />
    </View>
  );
}

interface ArrowProps {
  orientation: 'left' | 'right';
  label: string;
  disabled: boolean;
  onPress: () => void;
}

function Arrow({ orientation, label, disabled, onPress }: ArrowProps) {
  return (
    <Touchable
      accessible
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={10}
      style={[styles.arrow, disabled && styles.disabled]}
      onPress={onPress}
    >
      <Icon name="chevron" size={20} orientation={orientation} flipRTL color={Color.TextGeneral} />
    </Touchable>
  );
}

interface DayItemProps {
  day: Day;
  index: number;
  isSelected: boolean;
  onPress: (index: number) => void;
}

function DayItem({ day: { date, slots, showMonth }, index, isSelected, onPress }: DayItemProps) {
  const day = dayjs(date).locale(getLang(Container.getInstance(Ids.Content).locale));
  const isFree = slots.length > 0;
  const ink = isFree ? Color.TextGeneral : Color.TextDisable;
  return (
    <Touchable
      accessible
      accessibilityRole="radio"
      accessibilityLabel={day.format('dddd, MMMM D')}
      accessibilityState={{ checked: isSelected, disabled: !isFree }}
      testID={`day.picker.item.${index}`}
      disabled={!isFree}
      style={styles.day}
      onPress={() => onPress(index)}
    >
      <Text typo={Typography.WebLabelCaps} color={ink}>
        {day.format('ddd').toUpperCase()}
      </Text>
      <View backgroundColor={isSelected ? Color.TextGeneral : Color.BackgroundNotChat} style={styles.disc}>
        <Text typo={Typography.WebH5} color={isSelected ? Color.BackgroundNotChat : ink}>
          {day.format('D')}
        </Text>
      </View>
      {showMonth && (
        <Text typo={Typography.WebLabelCaps} color={ink}>
          {day.format('MMM').toUpperCase()}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  picker: { gap: Spacing.betweenCards },
  // The arrows stand in the screen's margins.
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: -Spacing.betweenCards },
  arrow: { width: 24, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  days: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', rowGap: Spacing.betweenCards },
  day: { width: '14.28%', height: 76, alignItems: 'center' },
  disc: { width: 35, height: 35, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
