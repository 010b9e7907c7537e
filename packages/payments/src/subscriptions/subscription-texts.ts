import { dayjs } from '#/utils/src/dates/dayjs';
import { countBillingInterval, nameBillingInterval } from '#/utils/src/payments/billing-interval';
import { priceText } from '#/utils/src/payments/prices';
import type { Recurring, Subscription } from '#/wire/src/payments';

/** "monthly", "every 6 months" */
export function getFormattedBillingInterval(recurring: Recurring): string {
  return nameBillingInterval(recurring) ?? countBillingInterval(recurring);
}

export function getFormattedSubscriptionPrice({ next_billing_amount, currency }: Subscription): string {
  return priceText(next_billing_amount, currency);
}

export function getFormattedSubscriptionStartDate({ current_period_start }: Subscription): string {
  return dayjs.unix(current_period_start).format('LL');
}

export function getFormattedSubscriptionEndDate({ current_period_end }: Subscription): string {
  return dayjs.unix(current_period_end).format('LL');
}
