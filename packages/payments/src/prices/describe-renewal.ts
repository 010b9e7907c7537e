import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { serviceNow } from '#/utils/src/dates/service-time';
import { countBillingInterval } from '#/utils/src/payments/billing-interval';
import { priceText } from '#/utils/src/payments/prices';
import type { CartItem } from '#/wire/src/payments';

/** "Then $29 a month from January 28, 2027, until you cancel." Nothing for what is paid once. */
export function describeRenewal({ price, prePayPrice }: Pick<CartItem, 'price' | 'prePayPrice'>): string | undefined {
  if (!price?.recurring) return undefined;
  const { interval, intervalCount } = price.recurring;
  const paid = prePayPrice?.recurring ?? price.recurring;
  const content = Container.getInstance(Ids.Content);
  return content.getString(`payments.checkout.renewal${intervalCount > 1 ? '.every' : ''}`, undefined, {
    price: priceText(price.amount, price.currency),
    interval: content.getString(`interval.${interval}`),
    billing_interval: countBillingInterval(price.recurring),
    date: dayjs(serviceNow()).add(paid.intervalCount, paid.interval).format('LL'),
  });
}
