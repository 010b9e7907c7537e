import { serviceNow } from '#/utils/src/dates/service-time';
import type { Card } from '#/wire/src/payments';

export const CARD_NOT_INSERTED = 'card_not_inserted';
export const CARD_IS_VALID = 'card_is_valid';
export const CARD_NOT_VALID = 'card_not_valid';

/** Why there is no card to judge: the member left the entry of one, or it could not be read. */
export const PAYMENT_METHOD_CANCELED = 'payment_method_canceled';
export const COULD_NOT_GET_PAYMENT_METHOD = 'could_not_get_payment_method';

export type CardValidity = typeof CARD_NOT_INSERTED | typeof CARD_IS_VALID | typeof CARD_NOT_VALID;

/** A card can be charged until the end of the month that is printed on it. */
export function getCardValidity(
  card: Pick<Card, 'exp_month' | 'exp_year'> | undefined,
  now = new Date(serviceNow()),
): CardValidity {
  if (!card) return CARD_NOT_INSERTED;
  return now < new Date(card.exp_year, card.exp_month, 1) ? CARD_IS_VALID : CARD_NOT_VALID;
}
