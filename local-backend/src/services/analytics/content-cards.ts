/*
 * Decides which cards somebody sees in the app and keeps track of what was done to them. The
 * general cards are kept in one list shared by all users, while the cards about unpaid memberships
 * and treatments are made afresh from the payments whenever cards are asked for. `cardsFor` puts
 * the two together, and `applyCardEvent` changes the shared list, so the next request shows the
 * result. Addresses begin with a placeholder that the route replaces with the address of the
 * request.
 */
import type { ContentCard } from '#/wire/src/home';
import { CurrentStage } from '#/wire/src/messages/sync-widget';
import type { TreatmentType, TreatmentTypeBody } from '#/wire/src/treatments';
import { cares } from '../../catalogue/cares';
import { reasonsForCare } from '../../catalogue/reasons-for-care';
import { chats } from '../../chats/chat';
import { seeded } from '../../core/seeded';
import { hasIncomplete } from '../../payments/subscriptions';
import { type KeptPlan, treatmentPlans } from '../../treatments/kept-plans';
import { isUnpaid } from '../../treatments/parcels';
import { hasVisit } from '../../visits/appointments';
import { BACKEND } from '../content/backend-address';

const CHECK_UP = 'check_up';
const CHECK_UP_CARD = 'card-check-up';
const DAY = 24 * 60 * 60;
/**
 * In seconds, like `DAY`, because `Date.UTC` gives milliseconds. Its months count from 0, so this
 * is the first of January.
 */
const NEW_YEAR = Date.UTC(2026, 0, 1) / 1000;

/**
 * A function and not a plain list, so that the cards can be made anew: pressing or seeing a card
 * changes the object itself, and a shared starting list would keep those marks.
 */
export const contentCards = seeded<ContentCard[]>(() => [
  newCard({
    id: CHECK_UP_CARD,
    title: 'Time for your yearly check-up',
    cardDescription: cares.check_up.says[0].adult,
    image: `${BACKEND}/content/pictures/check_up_card.svg`,
    url: beginVisitFor(CHECK_UP),
    domain: 'Ask about it',
    created: NEW_YEAR + 2 * DAY,
    extras: { screen: 'home_tab' },
  }),
  newCard({
    id: 'card-sleep',
    title: 'Small steps to better sleep',
    cardDescription: 'A steady bedtime helps more than a long lie-in.',
    image: `${BACKEND}/content/pictures/sleep_card.svg`,
    url: `${BACKEND}/pages/site/articles/better-sleep`,
    domain: 'Read more',
    openURLInWebView: true,
    created: NEW_YEAR + DAY,
    extras: { screen: 'home_tab', showWebviewHeader: 'true' },
  }),
  newCard({
    id: 'card-question',
    title: 'Wondering about something?',
    cardDescription: 'Ask, and find out who can answer.',
    image: `${BACKEND}/content/pictures/question_card.svg`,
    url: beginVisitFor('medical_question'),
    domain: 'Ask now',
    dismissible: false,
    extras: { screen: 'home_tab' },
  }),
  newCard({
    id: 'card-flu-shots',
    title: 'Flu shots are here',
    cardDescription: 'See where to get yours.',
    image: `${BACKEND}/content/pictures/flu_shot.svg`,
    url: `${BACKEND}/pages/site/articles/flu-shots`,
    domain: 'Find a place',
    openURLInWebView: true,
    extras: { screen: 'chats_tab', header: 'NEWS', showWebviewHeader: 'true' },
  }),
  newCard({
    id: 'card-blood-pressure',
    title: 'Know your blood pressure',
    cardDescription: 'A reading takes two minutes, and most pharmacies offer it free.',
    url: `${BACKEND}/pages/site/articles/blood-pressure`,
    domain: 'Learn how',
    openURLInWebView: true,
    extras: { screen: 'notifier_tab', showWebviewHeader: 'true' },
  }),
]);

/** Leads the cards of somebody whose card was refused when the membership should have been renewed. */
const unpaidMembership = newCard({
  id: 'card-unpaid-membership',
  title: 'Your membership was not renewed',
  cardDescription: 'Your card was refused. Choose one to go on.',
  image: `${BACKEND}/content/pictures/question_card.svg`,
  url: 'invalid.zelk.redurivore://app?payment_screen=true',
  domain: 'Choose a card',
  pinned: true,
  dismissible: false,
  created: NEW_YEAR + 3 * DAY,
  extras: { screen: 'home_tab' },
});

/** Names no medication: others see the home tab, too. */
const unpaidTreatment = ({ plan }: KeptPlan) =>
  newCard({
    ...unpaidMembership,
    id: `card-unpaid-${plan.id}`,
    title: 'Your next order is not paid',
    cardDescription: 'Your card was refused. Choose one to get your medication.',
    url: `invalid.zelk.redurivore://app?treatment_type=${TREATMENTS[plan.treatment_type]}&chief_case_id=${plan.case_id}`,
  });

/** As links name them. */
const TREATMENTS: Record<TreatmentTypeBody, TreatmentType> = { ed: 'erectile-dysfunction', bc: 'birth-control' };

/**
 * What is unpaid comes first: the membership, then the treatments, then the general cards.
 * Somebody with a refused membership and one unpaid treatment gets two cards ahead of the rest.
 * Without a user id there are only general cards. The filter makes a new list, so leaving out the
 * check-up card for one user does not take it from the others.
 */
export function cardsFor(userId: string | undefined): ContentCard[] {
  const cards = contentCards.current.filter(({ id }) => id !== CHECK_UP_CARD || !hasCheckUp(userId));
  if (!userId) return cards;
  const treatments = treatmentPlans.current.filter((kept) => kept.ownerId === userId && isUnpaid(kept));
  return [...(hasIncomplete(userId) ? [unpaidMembership] : []), ...treatments.map(unpaidTreatment), ...cards];
}

/** It is booked, or they are with a clinician already. */
const hasCheckUp = (userId: string | undefined) =>
  chats.current.some(
    ({ ownerId, interview, caseId, visitAt, stage }) =>
      ownerId === userId &&
      interview?.script === CHECK_UP &&
      (visitAt || stage === CurrentStage.ZelkMD_DIALOG || hasVisit(caseId)),
  );

/** A link to the questions before a visit, and to the calendar after them. */
function beginVisitFor(reason: string): string {
  // The code has to exist in `reasonsForCare`. The fallback only keeps the destructuring from
  // throwing; the link would then carry `undefined` as its id.
  const { id } = reasonsForCare.find(({ code }) => code === reason) ?? {};
  return `invalid.zelk.redurivore://app/intake/create?intentIdV2=${id}`;
}

/**
 * The given fields are spread last and so win over the defaults: `card-question` says
 * `dismissible: false` and keeps it. Only an id and the extras are required, as they have no
 * sensible default.
 */
function newCard(card: Pick<ContentCard, 'id' | 'extras'> & Partial<ContentCard>): ContentCard {
  return {
    type: 'Classic',
    openURLInWebView: false,
    created: NEW_YEAR,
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

/**
 * Looks at the type alone. The compiler then takes `id` and `event` as present, so a record of
 * type `card` is expected to carry both.
 */
export function isCardEvent(record: { type: string }): record is CardEvent {
  return record.type === 'card';
}

/** What a member did to a card, as the app reports it. */
export function applyCardEvent({ id, event }: CardEvent): void {
  // Dismissing removes the card from the shared list, and so for all users, until the list is
  // replaced or made anew.
  if (event === 'dismissed') contentCards.current = contentCards.current.filter((card) => card.id !== id);
  const card = contentCards.current.find((kept) => kept.id === id);
  // Reached after a dismissal, as the card has just been removed, and for the unpaid cards, which
  // are not in the kept list. Those go away when the payment is settled, not through an event.
  if (!card) return;
  // Changes the kept object in place; no new list is needed for the next request to show it.
  if (event === 'pressed') card.clicked = true;
  if (event === 'impression') card.viewed = true;
}
