import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import type { Recurring } from '#/wire/src/payments';

const NAMES: Record<string, TextKey> = {
  '1 month': 'billing.interval.monthly',
  '3 month': 'billing.interval.quarterly',
  '12 month': 'billing.interval.annually',
  '1 year': 'billing.interval.annually',
};

/** "monthly"; nothing for an interval without a name. */
export function nameBillingInterval({ interval, intervalCount }: Recurring): string | undefined {
  const key = NAMES[`${intervalCount} ${interval}`];
  return key && Container.getInstance(Ids.Content).getString(key);
}

/** "every 3 months" */
export function countBillingInterval({ interval, intervalCount }: Recurring): string {
  const content = Container.getInstance(Ids.Content);
  const variables = { interval_count: intervalCount, interval: content.getString(`billing.interval.${interval}`) };
  return content.getString('billing.interval.every_intervals', '', variables);
}
