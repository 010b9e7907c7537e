import type { CatalogPrice, OfferItem, OfferPrice, Paywall, PaywallOffer } from '#/wire/src/payments';
import { refuse } from '../core/refuse';

const MONTHLY = { interval: 'month', intervalCount: 1 } as const;

const membership: OfferPrice = {
  id: 'price-membership',
  type: 'recurring',
  currency: 'usd',
  amount: 2900,
  recurring: MONTHLY,
};
const oneTime: OfferPrice = { id: 'price-one-time', type: 'one_time', currency: 'usd', amount: 3500 };
export const medication: OfferPrice = { id: 'price-medication', type: 'one_time', currency: 'usd', amount: 1500 };
const prices = [membership, oneTime, medication];

export function priceById(id: string | undefined): OfferPrice {
  return prices.find((price) => price.id === id) ?? refuse(404, 'price_not_found');
}

export const catalog: CatalogPrice[] = [
  { type: 'monthly_membership', currency: 'usd', amount: 2900, recurring: MONTHLY },
  { type: 'one_time', currency: 'usd', amount: 3500 },
  { type: 'medication', currency: 'usd', amount: 1500 },
];

export const paywall: Paywall = {
  items: [
    toOffer('membership', membership, 'Membership', '$29 a month'),
    toOffer('one_time', oneTime, 'One visit', '$35'),
  ],
  resolvedContent: { title: 'Choose how to pay', subtitle: 'Cancel at any time', footNote: 'Prices without insurance' },
};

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
    pricePerIntervalText: '$29 a month',
    intervalText: 'month',
    descriptionItems: ['Talk to a clinician at any time', 'Prescriptions and lab tests'],
  },
};

function toOffer(key: string, price: OfferPrice, title: string, priceText: string): PaywallOffer {
  return {
    key,
    title,
    pricePerIntervalText: priceText,
    price,
    resolvedContent: { title, symbolText: '$', pricePerIntervalText: priceText, intervalText: '' },
  };
}
