import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { countBillingInterval, nameBillingInterval } from '#/utils/src/payments/billing-interval';
import type { Recurring } from '#/wire/src/payments';
import type { MedicationData, TreatmentCoupon, TreatmentOptions, TreatmentPrice } from '#/wire/src/treatments';

/** An amount with the period that it pays for. The currency is always the US dollar. */
export interface Price {
  amountInCents: number;
  recurring?: Recurring;
}

/** Of one dose, when the medication ships at this interval. */
export interface MedicationPriceData {
  id: string;
  pricePerDose: Price & { recurring: Recurring };
  /** Before a reduction. */
  regularPrice?: Price;
}

export interface MedicationOption
  extends Pick<MedicationData, 'id' | 'name' | 'strength' | 'unit' | 'description' | 'frequency'> {
  isRecommended: boolean;
  /** In the service's order: the first names the price of a dose. */
  prices: MedicationPriceData[];
  /** Doses a month, in the service's order. */
  availableQuantities: number[];
  defaultQuantity: number;
}

export interface QuantityItemData {
  numberOfDose: number;
  isMostPopular: boolean;
  /** Of a month’s doses. */
  price: MedicationPriceData['pricePerDose'];
}

export interface ShippingOption {
  type: 'Monthly' | 'Quarterly';
  priceId: string;
  recurring: Recurring;
  title: string;
  subtitle?: string;
  coupon?: TreatmentCoupon;
}

export interface AdditionalItem extends Price {
  id: string;
  recurring: Recurring;
}

/** All that a member can choose from. */
export interface Choices {
  medications: MedicationOption[];
  shippingOptions: ShippingOption[];
  additionalItems: AdditionalItem[];
}

export function createChoicesFromResponse(options: TreatmentOptions): Choices {
  return {
    medications: options.medications.filter(({ prices }) => prices?.length).map(createMedicationFromMedicationResponse),
    shippingOptions: createShippingOptionsFromResponse(options.shipping, options.coupons ?? []),
    additionalItems: (options.additional_items ?? []).map(createPriceFromPriceResponse),
  };
}

export function createAvailableQuantities(
  { availableQuantities, defaultQuantity }: MedicationOption,
  { pricePerDose }: MedicationPriceData,
): QuantityItemData[] {
  return availableQuantities.map((numberOfDose) => ({
    numberOfDose,
    isMostPopular: numberOfDose === defaultQuantity,
    price: { ...pricePerDose, amountInCents: pricePerDose.amountInCents * numberOfDose },
  }));
}

export function isSameInterval(one: Recurring, other: Recurring): boolean {
  return one.interval === other.interval && one.intervalCount === other.intervalCount;
}

function createMedicationFromMedicationResponse({
  medication_data: data,
  prices,
}: TreatmentOptions['medications'][number]): MedicationOption {
  const { id, name, strength, unit, description, frequency } = data;
  return {
    ...{ id, name, strength, unit, description, frequency },
    isRecommended: data.recommended === true,
    availableQuantities: data.available_quantities ?? [],
    defaultQuantity: data.default_quantity,
    prices: prices.map((price) => {
      const { recurring, amountInCents } = createPriceFromPriceResponse(price);
      const regularPrice = data.original_amount ? { amountInCents: data.original_amount, recurring } : undefined;
      return { id: price.id, pricePerDose: { amountInCents, recurring }, regularPrice };
    }),
  };
}

/** A monthly one and, where the service allows it, a quarterly one. Other intervals are not offered. */
function createShippingOptionsFromResponse(
  { options = [], allow_quarterly }: TreatmentOptions['shipping'],
  coupons: TreatmentCoupon[],
): ShippingOption[] {
  const every = (months: number) =>
    options.find(({ recurring }) => recurring.interval === 'month' && recurring.interval_count === months);
  const offered = [
    { type: 'Monthly', price: every(1) },
    { type: 'Quarterly', price: allow_quarterly === true ? every(3) : undefined },
  ] as const;
  return offered.flatMap(({ type, price }) => {
    if (!price) return [];
    const { recurring } = createPriceFromPriceResponse(price);
    const ships = Container.getInstance(Ids.Content).getString('treatmentPlan.ships');
    return {
      ...{ type, recurring, priceId: price.id },
      title: nameBillingInterval(recurring) ?? '',
      subtitle: type === 'Quarterly' ? `${ships} ${countBillingInterval(recurring)}` : undefined,
      coupon: coupons.find(({ id }) => id === price.metadata?.coupon),
    };
  });
}

function createPriceFromPriceResponse({ id, amount, recurring }: TreatmentPrice): AdditionalItem {
  return { id, amountInCents: amount, recurring: createRecurringFromServerResponse(recurring) };
}

export function createRecurringFromServerResponse(recurring: TreatmentPrice['recurring']): Recurring {
  return { interval: recurring.interval, intervalCount: recurring.interval_count };
}
