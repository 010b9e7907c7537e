import { use, useRef, useState } from 'react';
import { type View as PlatformView, StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { getLang } from '#/utils/src/locale/get-lang';
import type { CaseTimeslot } from '#/wire/src/visits';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { PageScroll } from '#/zelkui/src/page/page-scroll';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { getPartOfDay, PARTS_OF_DAY } from './day-list';

interface HoursPickerProps {
  slots: CaseTimeslot[];
  selected: CaseTimeslot | undefined;
  onPress: (slot: CaseTimeslot) => void;
}

/** A day's free times, by part of the day. The page begins at the part with the time that is marked from the start. */
export function HoursPicker({ slots, selected, onPress }: HoursPickerProps) {
  const page = use(PageScroll);
  const [begins] = useState(selected && getPartOfDay(selected));
  const scrollTo = useRef((part: PlatformView | null) => {
    const column = page?.current?.getInnerViewRef();
    if (column) part?.measureLayout(column, (_x, top) => page?.current?.scrollTo({ y: top, animated: false }));
  }).current;
  const content = Container.getInstance(Ids.Content);
  const language = getLang(content.locale);
  return PARTS_OF_DAY.map((part) => {
    const ofPart = slots.filter((slot) => getPartOfDay(slot) === part);
    if (!ofPart.length) return null;
    const plainTitle = content.getString(runtimeKey(`scheduler.screen.${part}.title`), part.toUpperCase());
    return (
      <View key={part} ref={part === begins ? scrollTo : undefined} role="radiogroup" style={styles.part}>
        <Text typo={Typography.WebH7}>{content.getString(`scheduler.hours.picker.${part}.title`, plainTitle)}</Text>
        <View style={styles.times}>
          {ofPart.map((slot) => {
            const time = dayjs(slot.startTime * 1000).locale(language);
            const isSelected = slot.startTime === selected?.startTime;
            return (
              <Button
                key={slot.startTime}
                type={ButtonType.Time}
                invert={isSelected}
                accessibilityRole="radio"
                accessibilityLabel={time.format('h:mm A')}
                accessibilityState={{ checked: isSelected }}
                testID={`hours.picker.${part}.appointment.button`}
                style={styles.time}
                onPress={() => onPress(slot)}
              >
                {time.format('h:mm')}
              </Button>
            );
          })}
        </View>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  part: { gap: Spacing.betweenCards },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.betweenCards },
  time: { width: 74, minHeight: 44 },
});
