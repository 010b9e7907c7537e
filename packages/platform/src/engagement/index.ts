import { buildConfiguration } from '#/platform/src/configuration';
import type { ContentCard } from '#/wire/src/home';
import { analyticsSink } from '../collecting-service/analytics-sink';
import type { Engagement } from './types';

const { send, flush } = analyticsSink('engagement');
const listeners = new Set<(update: { cards: ContentCard[] }) => void>();
let cards: ContentCard[] = [];
/** Refreshes are numbered: a reply is dropped once a later one has been shown, or its user has been forgotten. */
let lastAsked = 0;
let lastSettled = 0;

const setAttribute = (name: string) => (value: unknown) => send({ type: 'attribute', name, value });
const logCardEvent = (event: string) => (id: string) => send({ type: 'card', event, id });

/** On phones as in a browser: the vendor's SDK is licensed to its customers only, who can put it in `index.native.ts`. */
export const engagement: Engagement = {
  changeUser: (id) => send({ type: 'user', id }),
  forgetUser: () => {
    lastSettled = lastAsked;
    send({ type: 'user', id: null });
    showCards([]);
  },
  addAlias: (value, label) => send({ type: 'alias', value, label }),
  logCustomEvent: (name, properties) => send({ type: 'event', name, properties }),
  setEmail: setAttribute('email'),
  setFirstName: setAttribute('first_name'),
  setPhoneNumber: setAttribute('phone_number'),
  setGender: setAttribute('gender'),
  setDateOfBirth: (year, month, day) => setAttribute('date_of_birth')([year, month, day]),
  setCustomUserAttribute: (name, value) => setAttribute(name)(value),
  registerPushToken: (token) => send({ type: 'push_token', token }),
  requestImmediateDataFlush: () => {
    void flush();
  },
  refreshContentCards: () => {
    void fetchCards();
  },
  getContentCards: async () => cards,
  addContentCardsListener: (listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
  logContentCardImpression: logCardEvent('impression'),
  logContentCardPressed: logCardEvent('pressed'),
  logContentCardDismissed: logCardEvent('dismissed'),
};

async function fetchCards(): Promise<void> {
  const address = buildConfiguration.ZELK_ANALYTICS_URL;
  if (!address) return;
  lastAsked += 1;
  const refresh = lastAsked;
  try {
    // First what the member did to the cards: a dismissed one must not come back.
    await flush();
    const response = await fetch(`${address}/engagement/content-cards`);
    if (!response.ok) return;
    const fetched: ContentCard[] = await response.json();
    if (refresh <= lastSettled) return;
    lastSettled = refresh;
    showCards(fetched.filter((card) => card?.id));
  } catch {
    // Nobody waits for the cards: they stay as they are until a later refresh.
  }
}

function showCards(shown: ContentCard[]): void {
  cards = shown;
  for (const listener of listeners) listener({ cards });
}
