import { api } from '#/drelmpy-http-api-client/src/api';
import {
  getFormattedBillingInterval,
  getFormattedSubscriptionEndDate,
  getFormattedSubscriptionPrice,
  getFormattedSubscriptionStartDate,
} from '#/payments/src/subscriptions/subscription-texts';
import { Container } from '#/services/src/container';
import type { ContentFields, ContentVariables } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { priceText } from '#/utils/src/payments/prices';
import {
  CatalogItem,
  type CatalogPrice,
  PaymentsInterval,
  type Subscription,
  SubscriptionTag,
} from '#/wire/src/payments';
import { isUnpaid } from '../services/payments/get-zelk-md-subscription';

/** Each kind and state of membership has a page of its own. */
export function getPageName(linked: string, subscription: Subscription | null): string {
  if (linked.includes('membership')) {
    return subscription ? getMembershipLandingPageName(subscription) : 'membership_catalog';
  }
  return !subscription && linked.includes('bh') ? 'bh' : linked;
}

export function findPage(name: string, variables?: ContentVariables): ContentFields | undefined {
  const request = { type: 'promoCompLandingPage', code: `landingPage.${name}`, variables };
  return Container.getInstance(Ids.Content).getResolvedEntryFields(request);
}

export async function getVariablesForMember(subscription: Subscription): Promise<ContentVariables> {
  const { amount, currency, interval, interval_count: intervalCount } = subscription;
  const [medication] = await api.getCatalog('medication');
  return {
    ...getPriceVariables({ amount, currency, recurring: { interval, intervalCount } }, medication),
    start_date: getFormattedSubscriptionStartDate(subscription),
    current_period_end: getFormattedSubscriptionEndDate(subscription),
    next_billing_amount: getFormattedSubscriptionPrice(subscription),
  };
}

export async function getVariablesForNonMember(): Promise<ContentVariables> {
  const catalog = await api.getCatalog();
  const priceOf = (wanted: string) => catalog.find(({ type }) => type === wanted);
  return getPriceVariables(priceOf(CatalogItem.MONTHLY_MEMBERSHIP), priceOf(CatalogItem.MEDICATION));
}

function getMembershipLandingPageName(subscription: Subscription): string {
  const { tag, amount, cancel_at_period_end } = subscription;
  const kind = tag?.toLowerCase() === SubscriptionTag.BH ? 'membership_bh_catalog' : 'membership_catalog';
  if (amount === 0) return `${kind}_free`;
  if (isUnpaid(subscription) && findPage(`${kind}_unpaid`)) return `${kind}_unpaid`;
  return `${kind}_${cancel_at_period_end ? 'canceled' : 'active'}`;
}

function getPriceVariables(membership: Omit<CatalogPrice, 'type'> | undefined, medication: CatalogPrice | undefined) {
  if (!membership || !medication) throw new Error('The catalogue lacks a price');
  const { amount, currency, recurring } = membership;
  const interval = recurring?.interval ?? PaymentsInterval.MONTH;
  const intervalCount = recurring?.intervalCount || 1;
  return {
    interval: Container.getInstance(Ids.Content).getString(`interval.${interval}`, interval),
    interval_count: intervalCount,
    price_per_interval: priceText(amount / intervalCount, currency),
    billing_interval: getFormattedBillingInterval({ interval, intervalCount }),
    medication_price: priceText(medication.amount, currency),
  };
}
