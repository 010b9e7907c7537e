import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { exactPriceText, shortPriceText } from '#/utils/src/payments/prices';
import type { Price } from '../records/options';

/** "$4.5" or, where it is exact, "$4.50"; "-$5" for a discount; a word where nothing is due. */
export function formatPrice({ amountInCents }: Price, isExact = false): string {
  if (!amountInCents) return Container.getInstance(Ids.Content).getString('treatmentPlan.freePrice', 'FREE');
  const price = (isExact ? exactPriceText : shortPriceText)(Math.abs(amountInCents));
  return amountInCents < 0 ? `-${price}` : price;
}

/** "$30/month". Without a period, the price alone. */
export function getPricePerIntervalFormattedString({ amountInCents, recurring }: Price): string {
  const price = shortPriceText(amountInCents || 0);
  if (!recurring) return price;
  const { interval } = recurring;
  return `${price}/${Container.getInstance(Ids.Content).getString(`interval.${interval}`, interval)}`;
}
