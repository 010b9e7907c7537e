/*
 * Builds an offer of three plans once, when the module loads, and sells one of them to a user. A
 * purchase passes from the chosen item through the ledger and ends in subscriptions. The charge
 * comes before the membership, so a refused card starts none.
 */
import type { OfferItem } from '#/wire/src/payments';
import { refuse } from '../core/refuse';
import { charge, findByKey } from './ledger';
import { MEMBERSHIP_PRICE } from './prices';
import { findMembership, startMembership } from './subscriptions';
import { wallets } from './wallets';

/** Three ways to become a member. Nothing in the app's own screens leads to this offer. */
export const planOffer = {
  _id: 'offer-plans',
  name: 'zelkmd',
  defaultItemId: 'plan-yearly',
  resolvedContent: { title: 'Choose a plan' },
  items: [
    plan('monthly', 'Membership', { interval: 'month', priceCents: MEMBERSHIP_PRICE }),
    plan('yearly', 'Membership for a year', { interval: 'year', priceCents: 29900, prePayPriceCents: 19950 }),
    plan('trial', 'Try it for a month', { interval: 'month', priceCents: MEMBERSHIP_PRICE, trialPeriodDays: 30 }),
  ],
};

/**
 * The id carries its prefix, as in plan-yearly; an unknown one gives undefined.
 */
export function findPlan(id: string): OfferItem | undefined {
  return planOffer.items.find(({ _id }) => _id === id);
}

/**
 * Charges what the checkout has shown: nothing in a trial, else the prepaid amount where there is one. Whoever is a member
 * buys no second membership.
 */
export function buyPlan(userId: string, plan: OfferItem, idempotencyKey: string | undefined): void {
  const wallet = wallets.get(userId);
  const earlier = findByKey(wallet, idempotencyKey);
  // A key whose earlier attempt was refused gets the same refusal again, without another charge.
  if (earlier?.refusal) refuse(402, earlier.refusal);
  if (earlier || findMembership(wallet)) return;
  const { _id, currency, resolvedContent, ...price } = plan;
  const { priceCents, prePayPriceCents = priceCents, trialPeriodDays, interval = 'month' } = price;
  // The yearly plan takes 19950 now, the monthly one 2900 because it has no prepaid price, and the
  // trial 0.
  const amount = trialPeriodDays ? 0 : prePayPriceCents;
  const what = resolvedContent.title ?? _id;
  const { outcome, refusal = '' } = charge(userId, { what, amount, reference: _id, idempotencyKey });
  if (outcome === 'refused') refuse(402, refusal);
  const recurring = { interval, intervalCount: 1 };
  // Renewals take priceCents, not what was charged today: the yearly plan costs 19950 first and
  // 29900 from then on.
  startMembership(userId, { id: _id, type: 'recurring', currency, amount: priceCents, recurring }, trialPeriodDays);
}

/**
 * The plan's own price fields replace the defaults set before them. It has to stay a function
 * declaration, because planOffer calls it further up while the module loads.
 */
function plan(id: string, title: string, price: Pick<OfferItem, 'interval' | 'priceCents'> & Partial<OfferItem>) {
  return {
    _id: `plan-${id}`,
    currency: 'usd',
    intervalCount: 1,
    ...price,
    resolvedContent: {
      title,
      symbolText: '{{currency}}',
      pricePerIntervalText: '{{price_per_interval}}',
      intervalText: 'a {{interval}}',
      descriptionItems: ['Talk to a clinician at any time', 'Prescriptions and lab tests'],
      notInsuranceText: 'This is not insurance.',
      termsLinkText: 'Terms',
      termsLongText: 'The membership renews until you cancel it.',
      checkoutSummaryText: `${title}, {{currency}}{{price_per_interval}} a {{interval}}`,
    },
  } satisfies OfferItem;
}
