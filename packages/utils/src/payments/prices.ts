// Amounts are whole cents everywhere; they become dollars only where they are written.

const SYMBOLS: Record<string, string> = { USD: '$', ILS: '₪', EUR: '€', GBP: '£' };

/** "$49", "$9.50": how a price is written, unless its screen has a reason for another way. */
export function priceText(cents: number, currency?: string): string {
  return getCurrencySymbol(currency) + amountOf(cents);
}

/** "$49", "$9.5": prepaid periods, and the treatments' prices for a dose or a month. */
export function shortPriceText(cents: number, currency?: string): string {
  return getCurrencySymbol(currency) + getDollarFromCent(cents);
}

/** "$49.00", "$9.50": where prices stand below one another, as in a treatment's order or a visit's insurance. */
export function exactPriceText(cents: number): string {
  return getCurrencySymbol() + getDollarFromCent(cents).toFixed(2);
}

/** "49", "9.50": for texts that have the symbol in another place. */
export function amountOf(cents: number): string {
  const dollars = getDollarFromCent(cents);
  return Number.isInteger(dollars) ? String(dollars) : dollars.toFixed(2);
}

export function getDollarFromCent(cents: number): number {
  return Math.round(cents) / 100;
}

/** A currency without a symbol is named by its code. */
export function getCurrencySymbol(currency = 'USD'): string {
  const code = currency.toUpperCase();
  return SYMBOLS[code] ?? code;
}
