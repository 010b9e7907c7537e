import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import type { OfferPrice } from '#/wire/src/payments';

const PERIODS: Record<string, KeyAfter<'payments.checkout.price.'>> = {
  '1 year': 'annually',
  '3 month': 'quarterly',
  '1 month': 'monthly',
};

/** "Monthly price"; a service's own word for a period stands before "Price". */
export function priceTitle(billedPeriod: string): string {
  const content = Container.getInstance(Ids.Content);
  const known = Object.values(PERIODS).find((period) => period === billedPeriod);
  if (known) return content.getString(`payments.checkout.price.${known}`);
  return `${billedPeriod} ${content.getString('payments.checkout.price', 'Price')}`.trim();
}

/** Stands before "Price" in the cart; empty for a period without a word of its own. */
export function getBilledPeriod({ metadata, recurring }: Pick<OfferPrice, 'metadata' | 'recurring'>): string {
  return metadata?.customCartTitle || PERIODS[`${recurring?.intervalCount} ${recurring?.interval}`] || '';
}
