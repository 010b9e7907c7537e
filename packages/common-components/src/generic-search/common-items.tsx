import { Keyboard, StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { ItemView } from './generic-search-params';
import { Pill, pillRows } from './pill';

interface CommonItemsProps<Item> {
  items: Item[];
  title?: string;
  itemExtractor: (item: Item) => ItemView;
  onSelect: (item: Item) => void;
}

/** What most members pick, offered before they type. A touch beside the chips puts the keyboard away. */
export function CommonItems<Item>({
  items,
  title = 'COMMON SEARCHES',
  itemExtractor,
  onSelect,
}: CommonItemsProps<Item>) {
  return (
    <View style={styles.block} onStartShouldSetResponder={() => true} onResponderRelease={() => Keyboard.dismiss()}>
      <Text accessibilityRole="header" typo={Typography.SystemLabel} color={Color.TextSecondary}>
        {title}
      </Text>
      <View style={pillRows}>
        {items.map((item) => {
          const view = itemExtractor(item);
          return (
            <Pill
              key={view.id}
              title={view.title}
              accessibilityHint={Container.getInstance(Ids.Content).getString('search.item.hint')}
              onPress={() => onSelect(item)}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin, paddingBottom: Spacing.inGroup },
});
