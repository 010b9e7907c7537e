import { api } from '#/drelmpy-http-api-client/src/api';
import type { OfferItem } from '#/wire/src/payments';
import { getIdentityToken } from './get-stripe-customer';

/** What an item costs the member. */
export const FULL_PRICE = 'full_price';
export const DISCOUNT_PRICE = 'discount_price';
export const FREE_PRICE = 'free_price';

/** Null when there is no such item, or it can't be read. */
export async function getOfferItemByName(name: string): Promise<OfferItem | null> {
  return api.getOfferItemByName(getIdentityToken(), name).catch(() => null);
}
