import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Pagination } from '#/common-components/src/pagination/pagination';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { MovingView } from '#/zelkui/src/moving-view/moving-view';
import { useReducedMotion } from '#/zelkui/src/moving-view/use-reduced-motion';
import type { ShownCard } from './content-card';
import { CARD_WIDTH, PcHomeContentCard } from './pc-home-content-card';
import { scrolledFromStart } from './scrolled-from-start';

interface CarouselProps {
  cards: ShownCard[];
  /** The side margin of the tab, where the cards stop. */
  margin: number;
  onPress: (card: ShownCard) => void;
  onDismiss: (card: ShownCard) => void;
  onImpression: (card: ShownCard) => void;
}

const SLOT_WIDTH = 340;
const OFF_SCREEN = 1400;
const SLIDE_IN = {
  transitionProperty: 'transform',
  transitionDuration: '800ms',
  transitionTimingFunction: 'ease-out',
} as const;

/**
 * The home tab's cards side by side; they slide in once the first picture is there. A scroll view, so that screen
 * readers and the keyboard reach every card.
 */
export function HomeContentCardsCarousel({ cards, margin, onPress, onDismiss, onImpression }: CarouselProps) {
  const first = cards[0]?.id;
  const [scrolled, setScrolled] = useState({ first, position: 0 });
  const [hasLoaded, setLoaded] = useState(false);
  const { width } = useWindowDimensions();
  // A new first card begins a new strip: a browser would go on showing the former one.
  const position = scrolled.first === first ? scrolled.position : 0;
  // Cards also go when they expire.
  const active = Math.min(position, cards.length - 1);

  const reportSeen = useEvent((index: number) => {
    const card = cards[index];
    if (card) onImpression(card);
  });
  useEffect(() => reportSeen(active), [active]);

  const offScreen = layoutDirection.isRTL() ? -OFF_SCREEN : OFF_SCREEN;
  const slidingIn = useReducedMotion() ? undefined : SLIDE_IN;

  const dismiss = (card: ShownCard) => {
    if (active > 0 && active === cards.length - 1) setScrolled({ first, position: active - 1 });
    onDismiss(card);
  };

  // One card stands in the middle. Of several, each stops at the margin, so that the next one shows beside it.
  const isSingle = cards.length === 1;
  const cardName = Container.getInstance(Ids.Content).getString('content_cards.card', '');
  const start = isSingle ? Math.max((width - CARD_WIDTH) / 2, 0) : margin;
  return (
    <View style={styles.frame}>
      <MovingView
        testID="content_cards.carousel"
        style={[slidingIn, { transform: [{ translateX: hasLoaded ? 0 : offScreen }] }]}
      >
        <ScrollView
          key={first}
          testID="content_cards.strip"
          horizontal
          pagingEnabled
          snapToInterval={SLOT_WIDTH}
          decelerationRate="fast"
          scrollEnabled={!isSingle}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) =>
            setScrolled({ first, position: Math.round(scrolledFromStart(nativeEvent) / SLOT_WIDTH) })
          }
        >
          {cards.map((card, index) => (
            <View
              key={card.id}
              style={[styles.slot, { paddingStart: start, width: index === cards.length - 1 ? width : SLOT_WIDTH }]}
            >
              <PcHomeContentCard
                cardTitle={card.title}
                cardDescription={card.cardDescription}
                deeplinkText={card.domain}
                image={card.image}
                dismissible={card.dismissible}
                onCardPress={() => onPress(card)}
                onCardDismiss={() => dismiss(card)}
                onLoadEnd={() => setLoaded(true)}
              />
            </View>
          ))}
        </ScrollView>
        {!isSingle && <Pagination count={cards.length} active={active} accessibilityLabel={cardName} />}
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  slot: { paddingTop: 23, paddingBottom: Spacing.inCard },
});
