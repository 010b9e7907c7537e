import type { OfferPrice, PaymentsInterval, Subscription } from '#/wire/src/payments';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { charge } from './ledger';
import { type Wallet, wallets } from './wallets';

const inSeconds = () => Math.floor(clock.now() / 1000);

/** The membership that the user has now, also one that ends with its period, or that goes on until later. */
export function findMembership({ subscriptions }: Wallet, at = clock.now()): Subscription | undefined {
  return subscriptions.find(
    (one) =>
      one.tag === 'zelkmd' && !isUnpaid(one) && (!one.cancel_at_period_end || one.current_period_end * 1000 > at),
  );
}

/** At once. False when there was none. */
export function endMembership(userId: string): boolean {
  const membership = findMembership(wallets.get(userId));
  if (membership) end(userId, membership);
  return membership !== undefined;
}

/** Its first period is paid, and is as long as the others unless it is a trial. */
export function startMembership(
  userId: string,
  { amount, currency, recurring }: OfferPrice,
  trialPeriodDays?: number,
): void {
  const wallet = wallets.get(userId);
  const { interval, intervalCount } = recurring ?? { interval: 'month', intervalCount: 1 };
  const membership: Subscription = {
    id: newId('subscription'),
    tag: 'zelkmd',
    amount,
    next_billing_amount: amount,
    currency,
    interval,
    interval_count: intervalCount,
    cancel_at_period_end: false,
    current_period_start: 0,
    current_period_end: 0,
  };
  // One that could not be renewed is over with this.
  wallet.subscriptions = wallet.subscriptions.filter(({ tag }) => tag !== 'zelkmd');
  wallet.subscriptions.push(membership);
  const start = inSeconds();
  beginPeriod(userId, membership, start, trialPeriodDays && endOfPeriod(start, 'day', trialPeriodDays));
}

/** One whose last renewal was refused has nothing left to end with its period: it is over at once. */
export function setRenewal(userId: string, subscription: Subscription, isOn: boolean): void {
  subscription.cancel_at_period_end = !isOn;
  if (!isOn && isUnpaid(subscription)) end(userId, subscription);
}

/** Its renewal was refused, and it rests until a card pays for a new period. */
export const isUnpaid = ({ current_period_end }: Subscription) => current_period_end <= inSeconds();

/**
 * Takes up again what a refused card has left unpaid, with the card that is the default now. Each costs one period, which
 * begins today: nobody pays for the time without. False when there was nothing.
 */
export function settleIncomplete(userId: string): boolean {
  const unpaid = wallets.get(userId).subscriptions.filter(isUnpaid);
  for (const subscription of unpaid) renew(userId, subscription, inSeconds());
  return unpaid.length > 0;
}

export const hasIncomplete = (userId: string) => wallets.get(userId).subscriptions.some(isUnpaid);

function beginPeriod(userId: string, subscription: Subscription, start: number, trialEnd?: number): void {
  const { interval, interval_count } = subscription;
  subscription.current_period_start = start;
  subscription.current_period_end = trialEnd || endOfPeriod(start, interval, interval_count);
  clock.after(subscription.current_period_end * 1000 - clock.now(), () => {
    if (!wallets.get(userId).subscriptions.includes(subscription)) return;
    if (subscription.cancel_at_period_end) end(userId, subscription);
    else renew(userId, subscription, subscription.current_period_end);
  });
}

function renew(userId: string, subscription: Subscription, start: number): void {
  const { id, next_billing_amount } = subscription;
  const { outcome } = charge(userId, { what: 'Membership, next period', amount: next_billing_amount, reference: id });
  if (outcome !== 'refused') beginPeriod(userId, subscription, start);
}

function end(userId: string, subscription: Subscription): void {
  const wallet = wallets.get(userId);
  wallet.subscriptions = wallet.subscriptions.filter((other) => other !== subscription);
}

/** On the same day of the month, or on its last where it is shorter: what began on January 31 ends on February 28. */
function endOfPeriod(start: number, interval: PaymentsInterval, count: number): number {
  const date = new Date(start * 1000);
  if (interval === 'day' || interval === 'week') date.setDate(date.getDate() + count * (interval === 'week' ? 7 : 1));
  else {
    const day = date.getDate();
    date.setMonth(date.getMonth() + count * (interval === 'year' ? 12 : 1));
    if (date.getDate() !== day) date.setDate(0);
  }
  return Math.floor(date.getTime() / 1000);
}
