import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Carousel } from 'react-native-reanimated-carousel';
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

const ITEM_WIDTH = 220;
const ITEM_HEIGHT = 180;

interface ZelkMdPromoCarouselProps {
  ctaData: ResultsCallToAction;
  onPressCta?: (offer: ResultsOffer) => void;
}

/** The offers side by side. It moves only when the member swipes. */
export function ZelkMdPromoCarousel({ ctaData, onPressCta }: ZelkMdPromoCarouselProps) {
  // A mouse that drags the cards along is still over the same card when it lets go, which a browser takes for a click.
  const isDragged = useRef(false);
  return (
    <View onPointerDown={() => (isDragged.current = false)}>
      <Carousel
        testID="zelkmd_promo_carousel"
        data={ctaData.post_results_cta}
        itemSize={ITEM_WIDTH}
        loop={false}
        snapMode="nearest"
        style={styles.carousel}
        onConfigurePanGesture={(gesture) => gesture.activeOffsetX([-10, 10])}
        onScrollStart={() => (isDragged.current = true)}
        onSnapToItem={() => (isDragged.current = false)}
        renderItem={({ item }) => (
          <View style={styles.slot}>
            {!!item.display && <CarouselItem item={item} onPress={() => isDragged.current || onPressCta?.(item)} />}
          </View>
        )}
      />
    </View>
  );
}

function CarouselItem({ item: { promo_data: promo }, onPress }: { item: ResultsOffer; onPress: () => void }) {
  const theme = useTheme();
  if (!promo) return null;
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

function Line({ text, ...look }: { text: ServerText | undefined; typo: TypographyName; color?: ColorName }) {
  if (!text) return null;
  return (
    <Text {...look} align="center" numberOfLines={2} maxFontSizeMultiplier={1.2}>
      {Container.getInstance(Ids.Content).formatStringEx(text)}
    </Text>
  );
}

const styles = StyleSheet.create({
  carousel: { width: '100%', height: ITEM_HEIGHT + 2 * Spacing.inGroup },
  slot: { width: ITEM_WIDTH, paddingStart: Spacing.margin, paddingVertical: Spacing.inGroup },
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
