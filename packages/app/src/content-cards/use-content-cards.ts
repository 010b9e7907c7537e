import { useEffect, useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getSortedCardsByCreated, type ShownCard } from './content-card';

interface Delivered {
  /** Newest first. */
  cards: ShownCard[];
  /** Of the newest card, whichever screen it is for. */
  isLastChatsTabContentCardUnread: boolean;
}

/** The member's cards, as the engagement service last delivered them. */
export function useContentCards(): Delivered {
  const [delivered, setDelivered] = useState<Delivered>({ cards: [], isLastChatsTabContentCardUnread: false });

  useEffect(() => {
    const appboy = Container.getInstance(Ids.Appboy);
    const subscription = appboy.addContentCardsListener((update) => {
      const cards = getSortedCardsByCreated(update.cards ?? []);
      setDelivered((former) => ({
        cards,
        isLastChatsTabContentCardUnread: cards[0] ? !cards[0].clicked : former.isLastChatsTabContentCardUnread,
      }));
    });
    appboy.refreshContentCards();
    return () => subscription.remove();
  }, []);

  return delivered;
}
