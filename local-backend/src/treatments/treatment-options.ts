/*
 * Builds the catalogue a member picks from, keyed by treatment, once while the module loads.
 * Medications go into options with their cents per dose, and options calls prices to turn amounts
 * into a monthly and a quarterly recurring price. Shipping, the coupon and the plan-care item are
 * the same for the three treatments. Orders name a choice by the price id made here, such as
 * sildenafil-50-every-1, so the plan code depends on that format.
 */
import type { MedicationData, TreatmentOptions, TreatmentPrice } from '#/wire/src/treatments';

/** What a member can choose from, by treatment. */
export const treatmentOptions: Record<string, TreatmentOptions> = {
  'erectile-dysfunction': options([
    [
      {
        id: 'sildenafil-50',
        name: 'Sildenafil',
        description: 'Lasts for about 4 hours',
        instructions: 'Take one tablet by mouth an hour before it is needed, at most one a day.',
        strength: '50',
        unit: 'mg',
        recommended: true,
        original_amount: 400,
        available_quantities: [4, 6, 10],
        default_quantity: 6,
        frequency: 'as_needed',
      },
      300,
    ],
    [
      {
        id: 'sildenafil-100',
        name: 'Sildenafil',
        description: 'Lasts for about 4 hours',
        instructions: 'Take one tablet by mouth an hour before it is needed, at most one a day.',
        strength: '100',
        unit: 'mg',
        available_quantities: [4, 6, 10],
        default_quantity: 6,
        frequency: 'as_needed',
      },
      400,
    ],
    [
      {
        id: 'tadalafil-10',
        name: 'Tadalafil',
        description: 'Lasts for up to 36 hours',
        instructions: 'Take one tablet by mouth half an hour before it is needed, at most one a day.',
        strength: '10',
        unit: 'mg',
        available_quantities: [4, 8],
        default_quantity: 4,
        frequency: 'as_needed',
      },
      500,
    ],
    [
      {
        id: 'tadalafil-5',
        name: 'Tadalafil',
        description: 'Works all day, every day',
        instructions: 'Take one tablet by mouth every day at the same time.',
        strength: '5',
        unit: 'mg',
        available_quantities: [30],
        default_quantity: 30,
        frequency: 'daily',
      },
      200,
    ],
  ]),
  'birth-control': options([
    [
      {
        id: 'norethindrone-035',
        name: 'Norethindrone',
        description: 'A pill without estrogen',
        instructions: 'Take one tablet by mouth every day at the same time.',
        strength: '0.35',
        unit: 'mg',
        recommended: true,
        available_quantities: [28],
        default_quantity: 28,
        frequency: 'daily',
      },
      100,
    ],
  ]),
  'behavioral-health': options([
    [
      {
        id: 'escitalopram-10',
        name: 'Escitalopram',
        description: 'For anxiety and depression',
        instructions: 'Take one tablet by mouth every morning.',
        strength: '10',
        unit: 'mg',
        recommended: true,
        available_quantities: [30],
        default_quantity: 30,
        frequency: 'daily',
      },
      100,
    ],
  ]),
};

/** With the price of one dose in cents. Whoever gets three months at once pays less, and nothing for shipping. */
function options(medications: Array<[MedicationData, number]>): TreatmentOptions {
  // The same cents go in twice, so a dose has one list price for both periods. The quarterly
  // saving comes from the coupon, whose id must match the one in the metadata of the three-month
  // shipping price.
  return {
    medications: medications.map(([data, cents]) => ({ medication_data: data, prices: prices(data.id, cents, cents) })),
    shipping: {
      options: prices('shipping', 500, 0).map((price) =>
        price.recurring.interval_count === 3 ? { ...price, metadata: { coupon: 'three-months' } } : price,
      ),
      allow_quarterly: true,
    },
    coupons: [{ id: 'three-months', type: 'percent', discount: 10, name: 'Three months at once' }],
    additional_items: prices('plan-care', 0, 0),
  };
}

/** What a member pays for messages with the clinician outside a plan, for a month. */
export const CARE_WITHOUT_PLAN = 1500;

/**
 * Must stay a hoisted function declaration: treatmentOptions reaches it through options during
 * module load, when a const further down could not be read yet. A zero amount still gives a price,
 * so plan-care gets two free ones.
 */
function prices(id: string, monthly: number, quarterly: number): TreatmentPrice[] {
  return [monthly, quarterly].map((amount, index) => {
    // The position in the pair decides the period. With 500 and 0 for shipping, index 0 gives
    // shipping-every-1 at 500 and index 1 gives shipping-every-3 at 0.
    const months = index === 0 ? 1 : 3;
    const recurring = { interval: 'month', interval_count: months } as const;
    // Plans and their tests write these ids out by hand, so a changed pattern breaks them.
    return { id: `${id}-every-${months}`, amount, currency: 'usd', recurring };
  });
}
