import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { PAYMENTS_PRODUCTS, type Subscription } from '#/wire/src/payments';

const log = createLogger('app/src/services/payments/get-zelk-md-subscription');

/** The member's subscription to the doctor service; null when there is none or it can't be read. */
export async function getZelkMdSubscription(): Promise<Subscription | null> {
  try {
    return (await api.getUserSubscriptionByProductName(PAYMENTS_PRODUCTS.ZelkMD))?.[0] ?? null;
  } catch (error) {
    log.error('Payments -> Error! Failed getting user subscriptions', error);
    return null;
  }
}
