/** Amounts are whole cents everywhere; they become dollars only where they are written. */
export function convertStripePriceValue(cents: number | undefined): number {
  return (cents ?? 0) / 100;
}

/** "$25", "$19.99", "$19.5" */
export function toPriceText(cents: number): string {
  return `$${convertStripePriceValue(cents)}`;
}

/** "$99.00", "$25.50": the prices of a visit that is charged after it. */
export function toExactPriceText(cents: number): string {
  return `$${convertStripePriceValue(cents).toFixed(2)}`;
}
