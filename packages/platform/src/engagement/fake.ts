/*
 * Stands in for the engagement service by writing each call down in one shared object, which a
 * test reads and can also drive. Nothing is sent: a refresh is only counted, and cards change when
 * `showCards` is called or the user is forgotten. The state lives as long as the module does, so
 * what one test leaves there the next one in the same module finds.
 */
import type { ContentCard } from '#/wire/src/home';
import type { Engagement } from './types';

const listeners = new Set<(update: { cards: ContentCard[] }) => void>();

export const fakeEngagement = {
  userId: undefined as string | undefined,
  aliases: [] as Array<{ value: string; label: string }>,
  events: [] as Array<{ name: string; properties: Record<string, unknown> | undefined }>,
  /** Own attributes by name; the service's standard ones as "email", "firstName", "phoneNumber", "gender", "dateOfBirth". */
  attributes: {} as Record<string, unknown>,
  pushToken: undefined as string | undefined,
  flushes: 0,
  refreshes: 0,
  cards: [] as ContentCard[],
  cardEvents: [] as Array<{ id: string; event: 'impression' | 'pressed' | 'dismissed' }>,
  /** New cards arrive from the service. */
  showCards(cards: ContentCard[]): void {
    // Stored before anybody is told, so a listener that asks for the cards gets the new ones.
    fakeEngagement.cards = cards;
    for (const listener of listeners) listener({ cards });
  },
};

const setAttribute = (name: string) => (value: unknown) => {
  fakeEngagement.attributes[name] = value;
};

const logCardEvent = (event: 'impression' | 'pressed' | 'dismissed') => (id: string) => {
  fakeEngagement.cardEvents.push({ id, event });
};

export const engagement: Engagement = {
  changeUser: (id) => {
    fakeEngagement.userId = id;
  },
  forgetUser: () => {
    // The list of aliases and the attributes are replaced, not emptied: a reference taken earlier
    // still shows the former user's. Events, card events, the push token and the counts stay.
    Object.assign(fakeEngagement, { userId: undefined, aliases: [], attributes: {} });
    // Listeners hear of the empty list too, as they would of any other.
    fakeEngagement.showCards([]);
  },
  addAlias: (value, label) => {
    fakeEngagement.aliases.push({ value, label });
  },
  logCustomEvent: (name, properties) => {
    fakeEngagement.events.push({ name, properties });
  },
  setEmail: setAttribute('email'),
  setFirstName: setAttribute('firstName'),
  setPhoneNumber: setAttribute('phoneNumber'),
  setGender: setAttribute('gender'),
  // Kept as one attribute, a list such as [1990, 7, 14], with the month counted from 1.
  setDateOfBirth: (year, month, day) => setAttribute('dateOfBirth')([year, month, day]),
  setCustomUserAttribute: (name, value) => setAttribute(name)(value),
  registerPushToken: (token) => {
    fakeEngagement.pushToken = token;
  },
  requestImmediateDataFlush: () => {
    fakeEngagement.flushes += 1;
  },
  refreshContentCards: () => {
    // No cards come of it by themselves; a test answers with `showCards`.
    fakeEngagement.refreshes += 1;
  },
  getContentCards: async () => fakeEngagement.cards,
  addContentCardsListener: (listener) => {
    listeners.add(listener);
    // Listeners are a set: one that was added twice is called once, and a single removal ends it.
    return { remove: () => listeners.delete(listener) };
  },
  logContentCardImpression: logCardEvent('impression'),
  logContentCardPressed: logCardEvent('pressed'),
  logContentCardDismissed: logCardEvent('dismissed'),
};
