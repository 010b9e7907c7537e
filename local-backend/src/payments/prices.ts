/*
 * Keeps the prices in whole cents and builds from them the offers that a paywall shows. A price is
 * recognised by its id, which leads to its name, to the lookup and to whether a membership covers
 * it. The offers are made once, when the module loads, and paywallOf hands out the same objects
 * each time, so a caller that changed one would change it for everybody.
 */
import type { Partner } from '#/wire/src/editions';
import type { CatalogPrice, OfferContent, OfferItem, OfferPrice, Paywall, PaywallOffer } from '#/wire/src/payments';
import { refuse } from '../core/refuse';

/** Whole cents a month. */
export const MEMBERSHIP_PRICE = 2900;

const MONTHLY = { interval: 'month', intervalCount: 1 } as const;

const YEARLY = { interval: 'year', intervalCount: 1 } as const;

const membership: OfferPrice = {
  id: 'price-membership',
  type: 'recurring',
  currency: 'usd',
  amount: MEMBERSHIP_PRICE,
  recurring: MONTHLY,
};
/**
 * The spread keeps the type and currency of the monthly price; the id, amount and interval must be
 * replaced.
 */
const yearlyMembership: OfferPrice = { ...membership, id: 'price-membership-year', amount: 29900, recurring: YEARLY };
export const oneTime: OfferPrice = { id: 'price-one-time', type: 'one_time', currency: 'usd', amount: 3500 };
export const medication: OfferPrice = { id: 'price-medication', type: 'one_time', currency: 'usd', amount: 1500 };
/** What anybody pays, before the insurance has paid its share. */
export const insuredVisit: OfferPrice = { ...oneTime, id: 'price-insured-visit' };
/** What a clinician takes to review a request for a refill. */
export const review: OfferPrice = { ...oneTime, id: 'price-review' };
/**
 * A price that is missing here cannot be found by priceById, even if it has a name below.
 */
const prices = [membership, yearlyMembership, oneTime, medication, insuredVisit, review];

/** For the ledger. */
export const priceNames: Record<string, string> = {
  [membership.id]: 'Membership, monthly',
  [yearlyMembership.id]: 'Membership, yearly',
  [oneTime.id]: 'One visit',
  [medication.id]: 'Medication',
  [insuredVisit.id]: 'Visit with insurance',
  [review.id]: 'Review of a renewal',
};

/** What a membership covers. */
export function isVisit({ id }: OfferPrice): boolean {
  // Compares ids because the amounts cannot tell: all three cost 3500.
  return id === oneTime.id || id === insuredVisit.id || id === review.id;
}

/**
 * An undefined id matches no price, so it ends in the same 404 as an unknown one.
 */
export function priceById(id: string | undefined): OfferPrice {
  return prices.find((price) => price.id === id) ?? refuse(404, 'price_not_found');
}

/**
 * These entries have no ids, so they cannot be looked up with priceById.
 */
export const catalog: CatalogPrice[] = [
  { type: 'monthly_membership', currency: 'usd', amount: MEMBERSHIP_PRICE, recurring: MONTHLY },
  { type: 'one_time', currency: 'usd', amount: 3500 },
  // A month of the smallest treatment.
  { type: 'medication', currency: 'usd', amount: 1200 },
];

const INCLUDED = ['Talk to a clinician at any time', 'Prescriptions and lab tests', 'Help with your care plan'];

const membershipOffer = toOffer('membership', membership, String(MEMBERSHIP_PRICE / 100), {
  title: 'Membership',
  intervalText: 'a month',
  descriptionItems: INCLUDED,
  notInsuranceText: 'Renews every month until you cancel. This is not insurance.',
});
/**
 * Both texts are written by hand and must follow the amounts: 299 is 29900 cents, and 348 is
 * twelve months at 29.
 */
const yearlyOffer = toOffer('membership_yearly', yearlyMembership, '299', {
  title: 'Membership for a year',
  intervalText: 'a year',
  strikeThroughPrice: '$348',
  descriptionItems: INCLUDED,
  notInsuranceText: 'Renews every year until you cancel. This is not insurance.',
});
const visitOffer = toOffer('one_time', oneTime, '35', {
  title: 'One visit',
  intervalText: 'paid once',
  descriptionItems: ['Talk to a clinician today', 'Ask more questions for three days'],
  notInsuranceText: 'This is not insurance.',
});

const NO_PAPERWORK = 'You can pay with a health savings card.';

/**
 * What can be bought in a flow. Whoever comes for the membership is not offered a single visit, and partners' members,
 * who come for a visit, are not offered a membership.
 */
export function paywallOf(flowName: string | undefined, partner: Partner | undefined): Paywall {
  // The flow is checked before the partner, so a partner's member in this flow sees the two
  // memberships too.
  if (flowName === 'membership') {
    return { items: [membershipOffer, yearlyOffer], resolvedContent: { footNote: NO_PAPERWORK } };
  }
  // A single offer is shown without its price.
  if (partner) return { items: [visitOffer], resolvedContent: { title: 'One visit, $35', footNote: NO_PAPERWORK } };
  return { items: [visitOffer, membershipOffer], resolvedContent: { footNote: NO_PAPERWORK } };
}

export const offerItem: OfferItem = {
  _id: 'offer-zelkmd',
  contentKey: 'zelkmd',
  currency: 'usd',
  priceCents: membership.amount,
  interval: 'month',
  intervalCount: 1,
  resolvedContent: {
    title: 'Membership',
    symbolText: '$',
    pricePerIntervalText: `$${MEMBERSHIP_PRICE / 100} a month`,
    intervalText: 'month',
    descriptionItems: ['Talk to a clinician at any time', 'Prescriptions and lab tests'],
  },
};

/**
 * The amount is text in dollars and is not checked against the price, which is in cents. The outer
 * text is whole, as in "$29 a month", while the inner one is the bare "29" beside its symbol. The
 * content is spread last, so it can replace both inner defaults.
 */
function toOffer(key: string, price: OfferPrice, amount: string, content: OfferContent): PaywallOffer {
  return {
    key,
    title: key,
    pricePerIntervalText: `$${amount} ${content.intervalText}`,
    price,
    resolvedContent: { symbolText: '$', pricePerIntervalText: amount, ...content },
  };
}
