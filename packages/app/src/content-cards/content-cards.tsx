import { Fragment, memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { Color } from '#/zelkui/src/color';
import { LazyLoadScreenProxy } from '#/zelkui/src/lazy-load-screen-proxy/lazy-load-screen-proxy';
import { View } from '#/zelkui/src/view/view';
import { onCardDismiss, onCardImpression, onCardPress } from './card-actions';
import type { ChatsContentCardProps } from './chats-content-card';
import { ContentCardsMode, getCardsForScreen, type ShownCard } from './content-card';
import { HomeContentCardsCarousel } from './home-content-cards-carousel';

interface ContentCardsProps {
  /** Newest first, for every screen. */
  cards?: ShownCard[];
  mode?: ContentCardsMode;
  /** The most rows in the chats' mode. */
  numItems?: number;
  /** For the partners' home tab: without a ground of its own, and with that tab's narrower margin. */
  isV2?: boolean;
}

/** Rows can be swiped, which takes much code, and the home tab shows none. */
const ChatsContentCard = LazyLoadScreenProxy<ChatsContentCardProps>(async () => ({
  default: (await untilFetched(() => import('./chats-content-card'))).ChatsContentCard,
}));

const actions = { onPress: onCardPress, onDismiss: onCardDismiss, onImpression: onCardImpression };

/** The home tab's cards as a carousel, or the chats tab's as rows. */
export const ContentCards = memo(function ContentCards(props: ContentCardsProps) {
  const { cards = [], mode = ContentCardsMode.CHATS, numItems = 1, isV2 } = props;
  const [openedCardIndex, setCardOpened] = useState(-1);
  const rows = mode === ContentCardsMode.CHATS ? getCardsForScreen(cards, ContentCardsMode.CHATS_TAB) : [];
  const slides = mode === ContentCardsMode.HOME ? getCardsForScreen(cards, ContentCardsMode.HOME_TAB) : [];

  return (
    <View backgroundColor={isV2 ? undefined : Color.BackgroundNotChat}>
      {slides.length > 0 && (
        <HomeContentCardsCarousel cards={slides} margin={isV2 ? 16 : Spacing.margin} {...actions} />
      )}
      {rows.slice(0, numItems).map((card, index) => (
        <Fragment key={card.id}>
          <ChatsContentCard
            {...{ card, index }}
            isOpen={index === openedCardIndex}
            onSwipe={setCardOpened}
            {...actions}
          />
          <View backgroundColor={Color.GeneralSubtle} style={styles.separator} />
        </Fragment>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ separator: { height: 1, marginHorizontal: 15 } });
