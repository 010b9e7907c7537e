/*
 * Checks the functions that turn the service's treatment records into alerts, choices, prices,
 * addresses and summary lines. No screen is rendered: most tests hand a literal to a converter or
 * formatter and compare what comes back. The last one logs in, fetches real options and a price
 * preview through `api`, and feeds those replies to the same converters, so it depends on the
 * products and the coupon that the test backend knows.
 */
import '#/testing/src/app';

import { api } from '#/drelmpy-http-api-client/src/api';
import { logIn } from '#/testing/src/app';
import type { TreatmentPlanStatus } from '#/wire/src/treatments';
import { getAlertBarTypeForTreatmentPlan } from './alert-bar/alert';
import { createChoicesFromResponse } from './records/options';
import { createSummaryDataFromResponse } from './records/summary';
import { createTreatmentPlanFromResponse, type PlanSubscription, type TreatmentPlan } from './records/treatment-plan';
import { getPriceString, getShippingTextFromMedication } from './step-by-step/select-texts';
import { formatFirstLineAddress, formatSecondLineAddress } from './texts/addresses';
import { formatPrice, getPricePerIntervalFormattedString } from './texts/money';

/**
 * `as const` keeps the type a literal; as a plain string it would not fit the `actionRequired`
 * column of the table below.
 */
const confirm = { type: 'medical_confirmation_required' } as const;

// The rows fix which alert wins when several could apply. A past due payment beats waiting for the
// doctor, but a requested cancellation beats the past due payment, unless `allowResume` is false.
// An empty `actionRequired` is not the same as none: an approved plan with `{}` shows nothing,
// while one with undefined asks for a review.
test.each<[TreatmentPlanStatus, TreatmentPlan['actionRequired'], PlanSubscription, string | undefined]>([
  ['pending', undefined, {}, 'wait_to_doctor'],
  ['pending', undefined, { subscriptionStatus: 'past_due' }, 'payment_failure'],
  ['approved', undefined, {}, 'review_information'],
  ['approved', confirm, {}, 'medical_confirmation_required'],
  ['approved', {}, {}, undefined],
  ['active', undefined, {}, undefined],
  ['active', undefined, { subscriptionStatus: 'active', cancelAtPeriodEnd: true }, 'cancel_requested'],
  ['active', undefined, { subscriptionStatus: 'past_due', cancelAtPeriodEnd: true }, 'cancel_requested'],
  [
    'active',
    undefined,
    { subscriptionStatus: 'past_due', cancelAtPeriodEnd: true, allowResume: false },
    'payment_failure',
  ],
  ['active', confirm, { subscriptionStatus: 'active' }, 'medical_confirmation_required'],
  ['rejected', undefined, {}, 'plan_no_longer_active'],
  ['expired', confirm, {}, 'enable_assessment'],
  ['paused', confirm, {}, undefined],
])('a plan that is %s, with %j and %j, shows %s', (status, actionRequired, subscription, alert) => {
  // The treatment type matters to the expired row alone: the next test shows that the same status
  // gives another alert for a treatment without an assessment.
  const plan = { status, actionRequired, treatmentType: 'erectile-dysfunction' } as const;
  expect(getAlertBarTypeForTreatmentPlan(plan, subscription)).toBe(alert);
});

test('no assessment is offered where the treatment has none', () => {
  const plan = { status: 'expired', treatmentType: 'birth-control', actionRequired: undefined } as const;
  expect(getAlertBarTypeForTreatmentPlan(plan)).toBe('plan_no_longer_active');
});

test('the service chooses which price a medication is shown with, and in what order its quantities stand', () => {
  // Builds a price in the service's own spelling, billed every so many months: `every(3, 400)`
  // gives the id `every-3` and 400 cents.
  const every = (interval_count: number, amount: number) => ({
    ...{ id: `every-${interval_count}`, amount, currency: 'usd' },
    recurring: { interval: 'month', interval_count } as const,
  });
  // `Object(null)` is an empty object typed as any, so spreading it lets a record with only the
  // fields under test pass the type check.
  const medication_data = {
    ...Object(null),
    name: 'Sildenafil',
    available_quantities: [12, 4, 8],
    default_quantity: 8,
  };
  const { medications } = createChoicesFromResponse({
    medications: [{ medication_data, prices: [every(3, 400), every(1, 450)] }],
    shipping: { options: [], allow_quarterly: false },
    coupons: [],
    additional_items: [],
  });
  // Neither list arrives sorted, so a converter that sorted quantities or prices would fail here:
  // 12, 4, 8 stays as it is, and the quarterly price stays first.
  expect(medications).toMatchObject([
    { availableQuantities: [12, 4, 8], prices: [{ id: 'every-3' }, { id: 'every-1' }] },
  ]);
});

test('prices and addresses read as they should', () => {
  const monthly = { interval: 'month', intervalCount: 1 } as const;
  // With the second argument set, zero reads as a word instead of "$0.00"; the minus sign goes
  // before the dollar sign.
  expect([250, -500, 0, 3000].map((amountInCents) => formatPrice({ amountInCents }, true))).toEqual([
    '$2.50',
    '-$5.00',
    'FREE',
    '$30.00',
  ]);
  // Unlike `formatPrice`, this one drops a closing zero: 1050 cents read "$10.5".
  expect(getPricePerIntervalFormattedString({ amountInCents: 1050, recurring: monthly })).toBe('$10.5/month');
  // The second argument multiplies the amount: 6000 × 3 × 0.95 = 17100 cents, shown without cents
  // because they are zero. Left out, it changes nothing, and 4550 keeps its cents.
  expect([getPriceString({ amountInCents: 6000 }, 3 * 0.95), getPriceString({ amountInCents: 4550 })]).toEqual([
    '$171',
    '$45.50',
  ]);
  expect(formatFirstLineAddress({ line1: '1 Main St', line2: '3B' })).toBe('1 Main St, 3B');
  expect(formatSecondLineAddress({ city: 'Austin', state: 'TX', postalCode: '78701' })).toBe('Austin, TX, 78701');
});

test('a record with unknown or missing parts shows the rest', () => {
  // The type is unknown and the flag is a string, not a boolean. The first falls back to a default
  // and the second counts as false. Going through JSON gives a value typed as any, which the
  // converter accepts.
  const plan = { id: 'p', case_id: 'c', status: 'active', treatment_type: 'bh', mail_order: 'true' };
  expect(createTreatmentPlanFromResponse(JSON.parse(JSON.stringify(plan)))).toMatchObject({
    treatmentType: 'erectile-dysfunction',
    mailOrder: false,
    actionRequired: undefined,
  });
  expect(createSummaryDataFromResponse(JSON.parse('{"total": 500}')).items.map(({ type }) => type)).toEqual([
    'total',
    'payment',
  ]);
});

test('an order reads from the medication to the address', async () => {
  await logIn('ana');
  const options = createChoicesFromResponse(await api.getTreatmentPlanOptions('erectile-dysfunction'));
  expect(options.shippingOptions).toMatchObject([{ title: 'monthly' }, { subtitle: 'Ships every 3 months' }]);
  // The price is spread into a new object because its amount is overwritten below; without the
  // copy, the fetched options would change too.
  const sixty = {
    numberOfDose: 1,
    isMostPopular: false,
    price: { ...options.medications[0]!.prices[0]!.pricePerDose },
  };
  sixty.price.amountInCents = 6000;
  // 6000 cents × 3 months × 0.9 = 16200, hence $162 and a saving of 10%.
  expect(getShippingTextFromMedication(options.shippingOptions, sixty)[1]).toEqual({
    title: 'Quarterly',
    priceString: '($162)',
    auxiliaryText: 'SAVE 10%',
  });
  // 18 tablets come to 5400 cents. The coupon takes a tenth, 540, and care and shipping cost
  // nothing, which leaves the total of 4860 expected below.
  const summary = await api.fetchTreatmentPlanSummaryPreview(
    [
      { price: 'sildenafil-50-every-3', quantity: 18 },
      { price: 'shipping-every-3', quantity: 1 },
      { price: 'plan-care-every-3', quantity: 1 },
    ],
    'three-months',
  );
  const address = { line1: '1 Main St', city: 'Boston', state: 'MA', postal_code: '02110', country: 'US' };
  // The preview has neither an address nor a date, so both are added to bring out the last two
  // lines. The date has no time: read as UTC and shown in a zone west of it, it would slip to Mar
  // 04.
  const shown = createSummaryDataFromResponse({
    ...summary,
    shipping_address: { address },
    estimated_shipping_date: '2030-03-05',
  });
  expect(shown.items.map(({ text, price, rightText }) => [text, price?.amountInCents, rightText])).toEqual([
    ['Sildenafil 50 mg × 18 tablets', 5400, undefined],
    ['Three months at once', -540, undefined],
    ['Care for your plan', 0, undefined],
    ['Shipping', 0, undefined],
    ['quarterly total', 4860, undefined],
    ['Pay with', undefined, 'Visa ending 4242'],
    ['Ships on', undefined, 'Mar 05'],
    ['Ship to', undefined, '1 Main St\nBoston, MA, 02110'],
  ]);
});
