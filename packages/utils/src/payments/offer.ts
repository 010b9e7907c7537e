import type { OfferItem } from '#/wire/src/payments';
import { amountOf, getCurrencySymbol } from './prices';

const DAYS_A_MONTH = 30;

/** The variables of an offer's texts. */
export function getContentfulParamsFromOffer(offer: OfferItem) {
  const { priceCents, prePayPriceCents, prePayIntervalCount, trialPeriodDays } = offer;
  return {
    currency: getCurrencySymbol(offer.currency),
    price: amountOf(priceCents),
    price_per_interval: amountOf(priceCents / (offer.intervalCount || 1)),
    prePayPrice: Number.isFinite(prePayPriceCents) ? amountOf(Number(prePayPriceCents)) : undefined,
    months_count: prePayIntervalCount || (trialPeriodDays ? Math.round(trialPeriodDays / DAYS_A_MONTH) : undefined),
    interval: offer.interval,
  };
}
