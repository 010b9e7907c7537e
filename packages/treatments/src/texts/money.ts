import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { Price } from '../records/options';

/** "$4.5" or, with decimals, "$4.50"; "-$5" for a discount; a word where nothing is due. */
export function formatPrice({ amountInCents }: Price, decimals?: number): string {
  if (!amountInCents) return Container.getInstance(Ids.Content).getString('treatmentPlan.freePrice', 'FREE');
  const dollars = Math.abs(amountInCents) / 100;
  return `${amountInCents < 0 ? '-' : ''}$${decimals ? dollars.toFixed(decimals) : dollars}`;
}

/** "$30/month". Without a period, the price alone. */
export function getPricePerIntervalFormattedString({ amountInCents, recurring }: Price): string {
  const price = `$${(amountInCents || 0) / 100}`;
  return recurring ? `${price}/${recurring.interval}` : price;
}
