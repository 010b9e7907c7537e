import type { OfferPrice } from '#/wire/src/payments';

const PERIODS: Record<string, string> = { '1 year': 'annually', '3 month': 'quarterly', '1 month': 'monthly' };

/** Stands before "Price" in the cart; empty for a period without a word of its own. */
export function getBilledPeriod({ metadata, recurring }: Pick<OfferPrice, 'metadata' | 'recurring'>): string {
  return metadata?.customCartTitle || PERIODS[`${recurring?.intervalCount} ${recurring?.interval}`] || '';
}
