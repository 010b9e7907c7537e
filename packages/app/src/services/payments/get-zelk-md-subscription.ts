import { api } from '#/drelmpy-http-api-client/src/api';
import { serviceNow } from '#/utils/src/dates/service-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { PAYMENTS_PRODUCTS, type Subscription } from '#/wire/src/payments';

const log = createLogger('app/src/services/payments/get-zelk-md-subscription');

/** Its renewal was refused: it rests until another card pays for a new period. */
export function isUnpaid({
  cancel_at_period_end,
  current_period_end,
}: Pick<Subscription, 'cancel_at_period_end' | 'current_period_end'>): boolean {
  return !cancel_at_period_end && current_period_end * 1000 <= serviceNow();
}

/** The member's subscription to the doctor service; null when there is none or it can't be read. */
export async function getZelkMdSubscription(): Promise<Subscription | null> {
  try {
    return (await api.getUserSubscriptionByProductName(PAYMENTS_PRODUCTS.ZelkMD))?.[0] ?? null;
  } catch (error) {
    log.error('Payments -> Error! Failed getting user subscriptions', error);
    return null;
  }
}
