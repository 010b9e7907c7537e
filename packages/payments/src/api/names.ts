import { PaymentsInterval } from '#/wire/src/payments';

/** How often something is billed, by the names of the payments service. */
export const IntervalTypes = {
  Year: PaymentsInterval.YEAR,
  Month: PaymentsInterval.MONTH,
  Week: PaymentsInterval.WEEK,
  Day: PaymentsInterval.DAY,
} as const;

/** Treatments that are paid by subscription. */
export const TreatmentPlanName = {
  ErectileDysfunction: 'erectile-dysfunction',
} as const;
