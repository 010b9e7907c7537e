import type { ComponentType } from 'react';
import type { ContentCard } from '#/wire/src/home';

/** The first two say how cards are shown: as rows, or as a carousel. The others are places that a card can name. */
export const ContentCardsMode = {
  CHATS: 'chats',
  HOME: 'home',
  CHATS_TAB: 'chats_tab',
  HOME_TAB: 'home_tab',
  NOTIFIER: 'notifier',
  NOTIFIER_TAB: 'notifier_tab',
} as const;
export type ContentCardsMode = (typeof ContentCardsMode)[keyof typeof ContentCardsMode];

/** A card of the engagement service, or one of the app's own, whose picture is a drawing that ships with the app. */
export interface ShownCard extends Omit<ContentCard, 'image' | 'extras'> {
  image?: string | ComponentType;
  extras?: Record<string, string>;
}

export function getCardsForScreen(cards: readonly ShownCard[], screen: ContentCardsMode): ShownCard[] {
  return cards.filter(({ extras }) => extras?.screen === screen);
}

/** Newest first; of two that are equally old, the one delivered later. */
export function getSortedCardsByCreated(cards: readonly ShownCard[]): ShownCard[] {
  return [...cards].sort((one, other) => one.created - other.created).reverse();
}
