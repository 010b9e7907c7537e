import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { amountOf, getCurrencySymbol } from '#/utils/src/payments/offer';
import type { Recurring, Subscription } from '#/wire/src/payments';

/** "monthly", "every 6 months" */
export function getFormattedBillingInterval({ interval, intervalCount }: Recurring): string | undefined {
  const content = Container.getInstance(Ids.Content);
  switch (`${intervalCount} ${interval}`) {
    case '1 month':
      return content.getString('billing.interval.monthly');
    case '3 month':
      return content.getString('billing.interval.quarterly');
    case '12 month':
    case '1 year':
      return content.getString('billing.interval.annually');
    default:
      return content.getString('billing.interval.every_intervals', undefined, {
        interval_count: intervalCount,
        interval: content.getString(`billing.interval.${interval}`),
      });
  }
}

/** "$29", "$9.50" */
export function getFormattedPrice(cents: number, currency: string): string {
  return getCurrencySymbol(currency) + amountOf(cents);
}

export function getFormattedSubscriptionPrice({ next_billing_amount, currency }: Subscription): string {
  return getFormattedPrice(next_billing_amount, currency);
}

export function getFormattedSubscriptionStartDate({ current_period_start }: Subscription): string {
  return dayjs.unix(current_period_start).format('LL');
}

export function getFormattedSubscriptionEndDate({ current_period_end }: Subscription): string {
  return dayjs.unix(current_period_end).format('LL');
}
