/*
 * Passes each delivery of cards through an asynchronous flag check and publishes the result, until
 * then showing the list it had. The check may put a built-in card in front.
 */
import { useEffect, useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ContentCardsMode, type ShownCard } from './content-card';
import { KnowledgeCardImage } from './knowledge-card-image';
import { useContentCards } from './use-content-cards';

const log = createLogger('app/src/content-cards/use-enhance-content-cards');

/**
 * Serves both to build the own card's link and to recognise delivered cards that lead to the same
 * place.
 */
const KNOWLEDGE_LINK = 'knowledge-agent-popup';

/** The member's cards, led by the app's own card for health questions where a flag asks for it. */
export function useEnhanceContentCards(): { cards: ShownCard[] } {
  const delivered = useContentCards().cards;
  const [cards, setCards] = useState(delivered);
  const [runs] = useState(() => new NewestRun());

  // Flag checks can finish out of order, so a result counts just while its run is the newest; an
  // older list would otherwise replace a newer one. The cleanup drops the run on a new delivery
  // and on unmounting.
  useEffect(() => {
    const isNewest = runs.start();
    enhanceContentCards(delivered).then(
      (enhanced) => isNewest() && setCards(enhanced),
      (error) => log.warn('The cards stay as they were', error),
    );
    return () => runs.drop();
  }, [delivered, runs]);

  return { cards };
}

export async function enhanceContentCards(cards: ShownCard[]): Promise<ShownCard[]> {
  if (!(await ld.fetchLaunchdarklyBoolean('enable-static-knowledge-content-card', false))) return cards;
  // A delivered card with the same link is left out, so that the offer does not appear twice.
  // Cards without a `url` stay.
  return [getKnowledgeContentCard(), ...cards.filter(({ url }) => !url?.includes(KNOWLEDGE_LINK))];
}

/**
 * The fixed `id` keeps the React key the same although the object is built anew each time. With no
 * `domain`, the face itself is the button.
 */
function getKnowledgeContentCard(): ShownCard {
  return {
    id: 'static-content-card-knowledge',
    created: 1733227090,
    type: 'Banner',
    extras: { screen: ContentCardsMode.HOME_TAB },
    url: `${Container.getInstance(Ids.Vezodadev).getBundleId()}://app/${KNOWLEDGE_LINK}`,
    openURLInWebView: false,
    image: KnowledgeCardImage,
    pinned: true,
    clicked: false,
    dismissible: false,
    viewed: false,
    expiresAt: 9999999999,
  };
}
