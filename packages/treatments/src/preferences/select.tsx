import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface SelectProps<Item> {
  title?: string;
  message?: string;
  isCentered?: boolean;
  items: Item[];
  /** None is marked at -1. */
  selectedItemIndex: number;
  onItemSelected: (item: Item, index: number) => void;
  renderSelectItem: (item: Item) => ReactNode;
}

/** A few things to choose one from. Its owner keeps which. */
export function Select<Item>(props: SelectProps<Item>) {
  const { title, message, isCentered, items, selectedItemIndex, onItemSelected, renderSelectItem } = props;
  const theme = useTheme();
  const align = isCentered ? 'center' : undefined;
  return (
    <View style={styles.select}>
      <View style={styles.header}>
        <Text typo={Typography.H3Mobile} align={align} accessibilityRole="header">
          {title}
        </Text>
        {message && (
          <Text typo={Typography.BodyMobile} align={align}>
            {message}
          </Text>
        )}
      </View>
      <View role="radiogroup" aria-label={title} style={styles.items}>
        {items.map((item, index) => {
          const isSelected = index === selectedItemIndex;
          const border = {
            borderColor: colorFromTheme(theme, isSelected ? Color.Blue45 : Color.GeneralSubtle),
            borderWidth: isSelected ? 3 : 1,
          };
          return (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: the list changes only as a whole.
              key={index}
              accessibilityRole="radio"
              accessibilityState={{ checked: isSelected }}
              onPress={() => onItemSelected(item, index)}
              style={styles.frame}
            >
              {renderSelectItem(item)}
              <View style={[styles.border, border]} />
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  select: { gap: Spacing.betweenCards },
  header: { gap: Spacing.tight },
  items: { gap: Spacing.betweenCards },
  frame: { minHeight: 44, borderRadius: 8, overflow: 'hidden' },
  // Over the content, which must not move when the border gets wider.
  border: { ...StyleSheet.absoluteFill, borderRadius: 8, pointerEvents: 'none' },
});
