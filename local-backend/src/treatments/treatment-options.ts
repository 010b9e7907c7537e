import type { TreatmentOptions, TreatmentPrice } from '#/wire/src/treatments';

/** The same offer for every treatment. */
export const treatmentOptions: TreatmentOptions = {
  medications: [
    {
      medication_data: {
        id: 'sildenafil-50',
        name: 'Sildenafil',
        description: 'Generic tablet, taken about an hour before it is needed.',
        instructions: 'Take one tablet by mouth as needed, at most one a day.',
        strength: '50',
        unit: 'mg',
        recommended: true,
        available_quantities: [6, 10, 12],
        default_quantity: 6,
        frequency: 'as_needed',
      },
      prices: prices('sildenafil-50', 300),
    },
    {
      medication_data: {
        id: 'tadalafil-5',
        name: 'Tadalafil',
        description: 'Generic tablet, taken every day.',
        instructions: 'Take one tablet by mouth every day at the same time.',
        strength: '5',
        unit: 'mg',
        available_quantities: [30],
        default_quantity: 30,
        frequency: 'daily',
      },
      prices: prices('tadalafil-5', 200),
    },
  ],
  shipping: { options: prices('shipping', 500), allow_quarterly: true },
  coupons: [{ id: 'first-order', type: 'percent', discount: 50, name: 'First order' }],
  additional_items: [],
};

/** Of one piece, when the order comes monthly or every three months. */
function prices(id: string, amount: number): TreatmentPrice[] {
  return [1, 3].map((months) => ({
    id: `${id}-every-${months}`,
    amount: amount * months,
    currency: 'usd',
    recurring: { interval: 'month', interval_count: months },
    metadata: { coupon: 'first-order' },
  }));
}
