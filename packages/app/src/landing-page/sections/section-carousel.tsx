import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { SectionItemType } from '#/wire/src/home';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import type { Section } from '../read-section';
import { DisplayItem } from './display-item';
import { SectionTitle } from './section-parts';

const SLIDE_WIDTH = 320;

/** Cards side by side, as high as the highest: their texts are the editors', so no fixed height fits them. */
export function SectionCarousel({ data: { title, items, itemsType } }: { data: Section }) {
  const theme = useTheme();
  const { width } = useWindowDimensions();
  const [active, setActive] = useState(0);
  const hasCards = itemsType === SectionItemType.BIG_ICON || itemsType === SectionItemType.SMALL_ICON;
  const card = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    boxShadow: `0 2px 8px ${colorFromTheme(theme, Color.IrrItemShadow, 0.14)}`,
  };
  const dotColor = (isActive: boolean) =>
    isActive ? colorFromTheme(theme, Color.ZelkBlue) : colorFromTheme(theme, Color.BrandTertiary, 0.65);

  return (
    <View style={styles.section}>
      <SectionTitle title={title} />
      <ScrollView
        horizontal
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        snapToInterval={SLIDE_WIDTH}
        decelerationRate="fast"
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setActive(Math.round(Math.abs(nativeEvent.contentOffset.x) / SLIDE_WIDTH))}
        contentContainerStyle={{ paddingHorizontal: Math.max(0, (width - SLIDE_WIDTH) / 2) }}
      >
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: items have no id, may share a title, and never move.
          <View key={index} style={styles.slide}>
            {hasCards && (
              <View style={[styles.card, card]}>
                <DisplayItem variant={itemsType} {...item} />
              </View>
            )}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {items.map((_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: as above.
          <View key={index} style={[styles.dot, { backgroundColor: dotColor(index === active) }]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: Spacing.betweenCards, paddingVertical: Spacing.betweenSections },
  slide: { width: SLIDE_WIDTH, paddingHorizontal: Spacing.inGroup, paddingVertical: Spacing.betweenCards },
  card: { flex: 1, padding: Spacing.margin, borderRadius: 20 },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 6, height: 6, marginHorizontal: 3, borderRadius: 3 },
});
