import { amountOf } from '#/utils/src/payments/offer';

// Amounts are whole cents everywhere; they become dollars only where they are written.

/** "$25", "$19.50" */
export function toPriceText(cents: number): string {
  return `$${amountOf(cents)}`;
}

/** "$99.00", "$25.50": the prices of a visit that is charged after it. */
export function toExactPriceText(cents: number): string {
  return `$${(cents / 100).toFixed(2)}`;
}
