import type { ContentCard } from '#/wire/src/home';
import { seeded } from '../../core/seeded';
import { BACKEND } from '../content/backend-address';

export const contentCards = seeded<ContentCard[]>(() => [
  newCard({
    id: 'card-check-up',
    title: 'Time for your yearly check-up',
    cardDescription: 'Half an hour that keeps you well.',
    image: `${BACKEND}/content/pictures/check_up_scene.svg`,
    url: 'invalid.zelk.redurivore://app?primary_care=true',
    domain: 'Choose a time',
    extras: { screen: 'home_tab' },
  }),
  newCard({
    id: 'card-flu-shots',
    title: 'Flu shots are here',
    cardDescription: 'See where to get yours.',
    url: `${BACKEND}/pages/site`,
    domain: 'Find a place',
    openURLInWebView: true,
    extras: { screen: 'chats_tab', header: 'NEWS' },
  }),
]);

function newCard(card: Pick<ContentCard, 'id' | 'extras'> & Partial<ContentCard>): ContentCard {
  return {
    type: 'Classic',
    openURLInWebView: false,
    created: Date.UTC(2026, 0, 1) / 1000,
    expiresAt: -1,
    viewed: false,
    clicked: false,
    pinned: false,
    dismissible: true,
    ...card,
  };
}

interface CardEvent {
  type: string;
  id: string;
  event: string;
}

export function isCardEvent(record: { type: string }): record is CardEvent {
  return record.type === 'card';
}

/** What a member did to a card, as the app reports it. */
export function applyCardEvent({ id, event }: CardEvent): void {
  if (event === 'dismissed') contentCards.current = contentCards.current.filter((card) => card.id !== id);
  const card = contentCards.current.find((kept) => kept.id === id);
  if (!card) return;
  if (event === 'pressed') card.clicked = true;
  if (event === 'impression') card.viewed = true;
}
