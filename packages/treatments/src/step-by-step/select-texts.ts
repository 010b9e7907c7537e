import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { priceText } from '#/utils/src/payments/prices';
import { capitalizeFirstLetter } from '#/utils/src/text/capitalize-first-letter';
import type { MedicationOption, Price, QuantityItemData, ShippingOption } from '../records/options';
import { formatMedicationName } from '../texts/treatments';

const read = (key: KeyAfter<'treatmentSelect.'>, defaultText = '') =>
  Container.getInstance(Ids.Content).getString(`treatmentSelect.${key}`, defaultText);

export interface OptionText {
  title: string;
  /** "($45)" */
  priceString: string;
  /** "SAVE 10%" */
  auxiliaryText?: string;
}

/** "$45", "$45.50" */
export function getPriceString(price: Price | undefined, multiplier = 1): string {
  return price ? priceText(price.amountInCents * multiplier) : '';
}

/** What is left of a price with the option's coupon, from 0 to 1. */
export function getDiscount({ coupon }: ShippingOption): number {
  return coupon ? 1 - coupon.discount / 100 : 1;
}

export function getQuantityTextFromMedication(items: QuantityItemData[]): OptionText[] {
  return items.map(({ numberOfDose, price }) => ({
    title: `${numberOfDose} ${read('quantity_select.times', 'times')}`,
    priceString: `(${getPriceString(price)})`,
  }));
}

/** With the price of one shipment. */
export function getShippingTextFromMedication(options: ShippingOption[], { price }: QuantityItemData): OptionText[] {
  return options.map((option) => {
    const { title, recurring, coupon } = option;
    return {
      title: capitalizeFirstLetter(title),
      priceString: `(${getPriceString(price, recurring.intervalCount * getDiscount(option))})`,
      auxiliaryText: coupon && `${read('shipping_select.save', 'SAVE')} ${coupon.discount.toFixed(0)}%`,
    };
  });
}

export function getSummaryTextFromMedication(
  option: ShippingOption,
  { numberOfDose, price }: QuantityItemData,
  medication: MedicationOption,
) {
  const { intervalCount } = option.recurring;
  const dose = `${getPriceString(medication.prices[0]?.pricePerDose)}/${read('medication_select.dose')}`;
  const period = intervalCount === 1 ? read('summary.month') : `${intervalCount} ${read('summary.months')}`;
  return {
    medicationText: formatMedicationName(medication),
    quantityText: `${numberOfDose} ${read('summary.pills')} x ${dose}`,
    recurringText: `${getPriceString(price, intervalCount * getDiscount(option))}/${period}`,
  };
}

/** In the order in which the names first appear. */
export function medicationsByName(medications: MedicationOption[]): Map<string, MedicationOption[]> {
  const groups = new Map<string, MedicationOption[]>();
  for (const medication of medications) {
    groups.set(medication.name, [...(groups.get(medication.name) ?? []), medication]);
  }
  return groups;
}
