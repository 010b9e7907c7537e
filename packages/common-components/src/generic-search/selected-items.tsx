import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { ItemId, ItemView } from './generic-search-params';
import { Pill, pillRows } from './pill';

/** What has been picked so far, the newest in view. */
export function SelectedItems({ items, onRemove }: { items: ItemView[]; onRemove: (id: ItemId) => void }) {
  const content = Container.getInstance(Ids.Content);
  const scroll = useRef<ScrollView>(null);
  if (items.length === 0) return null;

  const chips = items.map(({ id, title, isRemovable }, index) => {
    const key = `${id}_${index}`;
    if (!isRemovable) return <Pill key={key} title={title} />;
    const label = content.getString('remove.item.accessibility.label', 'Remove {{itemName}}', { itemName: title });
    return <Pill key={key} title={title} icon="closeX" accessibilityLabel={label} onPress={() => onRemove(id)} />;
  });

  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="always"
      style={styles.area}
      contentContainerStyle={pillRows}
      onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: true })}
    >
      {chips}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  area: {
    flexGrow: 0,
    flexShrink: 0,
    maxHeight: 77,
    marginHorizontal: Spacing.margin,
    marginBottom: Spacing.betweenFields,
  },
});
