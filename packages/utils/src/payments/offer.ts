import type { OfferItem } from '#/wire/src/payments';

const SYMBOLS: Record<string, string> = { USD: '$', ILS: '₪', EUR: '€', GBP: '£' };
const DAYS_A_MONTH = 30;

/** A currency without a symbol is named by its code. */
export function getCurrencySymbol(currency = 'USD'): string {
  const code = currency.toUpperCase();
  return SYMBOLS[code] ?? code;
}

export function getDollarFromCent(cents: number): number {
  return Math.round(cents) / 100;
}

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

/** 49 and 9.50, never 9.5. */
export function amountOf(cents: number): string {
  const dollars = getDollarFromCent(cents);
  return Number.isInteger(dollars) ? String(dollars) : dollars.toFixed(2);
}
