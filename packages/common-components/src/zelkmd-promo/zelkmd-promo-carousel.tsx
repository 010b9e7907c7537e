/*
 * Draws one fixed-size card per offer in a horizontally scrolling row that snaps slot by slot. The
 * gap between cards lives inside the slots as side padding, so the snapping distance equals the
 * slot width, and the constants, the styles and the web settings have to agree. A press passes
 * from the card through a closure in the list to `onPressCta`, with the whole offer as its
 * argument.
 */
import { Platform, ScrollView, StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { ResultsCallToAction, ResultsOffer, ServerText } from '#/wire/src/chat';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography, type TypographyName } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

/**
 * The width of a slot, half a gap on each side included, so the visible card is `220 - GAP` wide.
 * `snapToInterval` uses the same number; a separate gap between the slots would make each snap
 * drift further from the cards.
 */
const ITEM_WIDTH = 220;
const ITEM_HEIGHT = 180;
const GAP = Spacing.betweenCards;
/**
 * The first slot adds its own `GAP / 2`, so the first card starts at `INSET + GAP / 2`, which is
 * exactly `Spacing.margin` from the edge.
 */
const INSET = Spacing.margin - GAP / 2;

/** A browser ignores `snapToInterval`. It snaps to each child when paging is on, which on a phone means whole screens. */
const SNAPPING = Platform.select<object>({
  web: { pagingEnabled: true, style: { scrollPaddingInline: `${INSET}px` } },
});

interface ZelkMdPromoCarouselProps {
  /**
   * `post_results_cta` must be present, since it is mapped unguarded. `ZelkMdPromo` draws the
   * carousel only after it has found a first offer. The `value` of each offer serves as React key
   * and has to be unique within the list.
   */
  ctaData: ResultsCallToAction;
  onPressCta?: (offer: ResultsOffer) => void;
}

/** The offers side by side. A scroll view, so that screen readers and the keyboard reach every one of them. */
export function ZelkMdPromoCarousel({ ctaData, onPressCta }: ZelkMdPromoCarouselProps) {
  return (
    <ScrollView
      testID="zelkmd_promo_carousel"
      horizontal
      snapToInterval={ITEM_WIDTH}
      decelerationRate="fast"
      {...SNAPPING}
      contentContainerStyle={styles.carousel}
    >
      {ctaData.post_results_cta.map((item) => (
        <View key={item.value} style={styles.slot}>
          {!!item.display && <CarouselItem item={item} onPress={() => onPressCta?.(item)} />}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * An offer without `promo_data` gives no card, though its slot keeps its width in the row.
 */
function CarouselItem({ item: { promo_data: promo }, onPress }: { item: ResultsOffer; onPress: () => void }) {
  // The hook stands before the early return because React needs the same hooks on every render.
  const theme = useTheme();
  if (!promo) return null;
  // These colours depend on the current theme, so they are worked out per render and merged over
  // the static card style.
  const look = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.GeneralSubtle),
    boxShadow: `0 2px 6px ${colorFromTheme(theme, Color.IrrItemShadow, 0.14)}`,
  };
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.9} onPress={onPress} style={[styles.card, look]}>
      {!!promo.icon && <Icon name={promo.icon} size={60} />}
      <Line text={promo.title} typo={Typography.SystemBold} color={Color.GeneralAction} />
      <Line text={promo.price} typo={Typography.GeneralHeading} />
      <Line text={promo.subTitle} typo={Typography.SystemLabelBold} />
    </Touchable>
  );
}

/**
 * A missing text yields no element at all, so the card's `gap` leaves no hole for it. Two lines at
 * most and a font scale capped at 1.2 keep large system fonts from outgrowing the card's fixed
 * height.
 */
function Line({ text, ...look }: { text: ServerText | undefined; typo: TypographyName; color?: ColorName }) {
  if (!text) return null;
  return (
    <Text {...look} align="center" numberOfLines={2} maxFontSizeMultiplier={1.2}>
      {Container.getInstance(Ids.Content).formatStringEx(text)}
    </Text>
  );
}

const styles = StyleSheet.create({
  carousel: { paddingHorizontal: INSET, paddingBottom: Spacing.inGroup },
  slot: { width: ITEM_WIDTH, paddingHorizontal: GAP / 2, paddingTop: Spacing.tight },
  card: {
    height: ITEM_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.tight,
    padding: Spacing.betweenCards,
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
  },
});
