/*
 * Turns price ids and quantities into the lines, discounts and total of an order. Each id is
 * looked up in the treatment options, and where it is found decides whether it becomes a
 * medication, shipping or membership line; the sums are then taken over these lines. Nothing is
 * stored: a plan's charge, its parcel and the name of its medicine are each worked out anew from
 * here.
 */
import type { MedicationData, PricedItem, SummaryItem, TreatmentOrderSummary } from '#/wire/src/treatments';
import { refuse } from '../core/refuse';
import { CARE_WITHOUT_PLAN, treatmentOptions } from './treatment-options';

/** What one shipment holds and costs. Coupons take their share of the medication alone. */
export function summarize(items: PricedItem[], coupons: string[]): TreatmentOrderSummary {
  const lines = items.map(toSummaryItem);
  const medication = sum(lines.filter(({ type }) => type === 'medication'));
  // Only the first treatment's coupons are known, and an id that isn't among them is passed over
  // without an error. Each percentage is taken of the full medication sum, so 10 and 20 percent of
  // 5000 take off 500 and 1000, not 500 and 900.
  const known = Object.values(treatmentOptions)[0]?.coupons ?? [];
  const discounts = known
    .filter(({ id }) => coupons.includes(id))
    .map(({ name, discount }) => ({ name, amount: Math.round((medication * discount) / 100), currency: 'usd' }));
  const total = discounts.reduce((left, { amount }) => left - amount, sum(lines));
  return { items: lines, discounts, total };
}

function sum(items: SummaryItem[]): number {
  return items.reduce((total, { amount, quantity }) => total + amount * quantity, 0);
}

/** `amount` is the price of one. */
function toSummaryItem({ price: priceId, quantity }: PricedItem): SummaryItem {
  for (const { medications, shipping, additional_items } of Object.values(treatmentOptions)) {
    for (const { medication_data: data, prices } of medications) {
      const price = prices.find(({ id }) => id === priceId);
      // `periodOf` comes last so that its weeks replace the price's own `recurring`; where it
      // gives undefined, the spread adds nothing and the price's stays.
      if (price) return { type: 'medication', data, quantity, ...pick(price), ...periodOf(data, quantity) };
    }
    const shipped = shipping.options.find(({ id }) => id === priceId);
    if (shipped) return { type: 'shipping', quantity, ...pick(shipped) };
    const care = additional_items.find(({ id }) => id === priceId);
    if (care) {
      const original_amount = CARE_WITHOUT_PLAN;
      return { type: 'membership', data: { original_amount }, quantity, ...pick(care) };
    }
  }
  return refuse(400, 'unknown_price');
}

/** What is taken daily comes again when it is used up: a pack of 28 after four weeks. */
function periodOf({ frequency }: MedicationData, quantity: number): Pick<SummaryItem, 'recurring'> | undefined {
  // 28 taken daily give 4 weeks; 30 leave a remainder of 2 and get no weeks.
  const isInWeeks = frequency === 'daily' && quantity % 7 === 0;
  return isInWeeks ? { recurring: { interval: 'week', interval_count: quantity / 7 } } : undefined;
}

function pick({ amount, currency, recurring }: Pick<SummaryItem, 'amount' | 'currency' | 'recurring'>) {
  return { amount, currency, recurring };
}
