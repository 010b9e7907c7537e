/*
 * Shows list rows, chips, badges and a toast, with two pieces of state behind them. One number
 * records which swipeable row is open, and the helper that builds the swipe props compares it with
 * a row's index. A flag mounts the toast when the button is pressed and unmounts it when the toast
 * reports its dismissal.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Badge } from '#/zelkui/src/badge/badge';
import { Button } from '#/zelkui/src/button/button';
import { Color } from '#/zelkui/src/color';
import { ListItem } from '#/zelkui/src/list-item/list-item';
import { DeleteAction } from '#/zelkui/src/swipeable-row/delete-action';
import { Text } from '#/zelkui/src/text/text';
import { CareTeamIcon } from '#/zelkui/src/vector-icons/care-team-icon';
import { VisitIntakeListItem } from '#/zelkui/src/visit-intake-list-item/visit-intake-list-item';
import { ZelkChip, ZelkChipTypes } from '#/zelkui/src/zelk-chip/zelk-chip';
import { ZelkToast } from '#/zelkui/src/zelk-toast/zelk-toast';
import type { Section } from '../section';

/**
 * A function rather than an element, because the rows take `renderIcon` as something to call.
 */
const icon = () => <CareTeamIcon />;
/**
 * The swipeable rows share this one object, and its press handler deletes nothing.
 */
const remove = { component: <DeleteAction />, onPress: () => {} };

const ListItems = () => {
  // Undefined means that no row is open, which differs from 0, the index of the first swipeable
  // row.
  const [opened, setOpened] = useState<number>();
  const [isToasting, setToasting] = useState(false);
  // Indexes must differ between rows, or two would count as open together. If a row reports 1
  // through `onSwipe`, `opened` becomes 1 and rows 0 and 2 get `isOpen: false` on the next render.
  const swipe = (index: number) => ({
    isSwipeable: true,
    rightButtons: remove,
    onSwipe: setOpened,
    index,
    isOpen: opened === index,
  });
  // Gesture handlers work only below this root view, so the swipeable rows have to stay inside it.
  return (
    <GestureHandlerRootView>
      <ListItem
        title="Maya Levin"
        description="Daughter, 7 years old"
        renderIcon={icon}
        renderBadge={() => <Badge />}
      />
      <ListItem
        isChatListItem
        title="Headache"
        renderSubtitle={() => <Text>Today, 9:41</Text>}
        description="Dr. Adams: drink enough and rest, and write to me tomorrow if it is no better."
        renderIcon={icon}
        {...swipe(0)}
      />
      <VisitIntakeListItem
        title="Sore throat"
        description="Dr. Adams"
        renderIcon={icon}
        renderStatus={() => <ZelkChip label="IN PROGRESS" chipType={ZelkChipTypes.SECONDARY} />}
        showBadge
        {...swipe(1)}
      />
      <VisitIntakeListItem title="Rash" timestamp="Yesterday" renderIcon={icon} {...swipe(2)} />
      <View style={styles.row}>
        <ZelkChip label="TOMORROW" chipType={ZelkChipTypes.NEUTRAL} />
        <ZelkChip label="MISSED APPOINTMENT" chipType={ZelkChipTypes.ERROR} />
        <ZelkChip label="Pickup" />
        <Badge number={3} />
        <Badge narrow color={Color.GeneralGoodDark} />
      </View>
      <Button onPress={() => setToasting(true)} style={styles.button}>
        Show a toast
      </Button>
      {isToasting && <ZelkToast message="Maya was added to your family" onDismiss={() => setToasting(false)} />}
    </GestureHandlerRootView>
  );
};

/**
 * Has to follow `ListItems`: a const arrow function, unlike a function declaration, has no value
 * before its own line has run.
 */
export const listItems: Section = { title: 'List items', isWide: true, Content: ListItems };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, padding: 16 },
  button: { margin: 16, marginBottom: 120 },
});
