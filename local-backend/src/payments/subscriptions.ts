import type { OfferPrice, PaymentsInterval, Subscription } from '#/wire/src/payments';
import { clock } from '../core/clock';
import { newId } from '../core/new-id';
import { charge } from './ledger';
import { type Wallet, wallets } from './wallets';

const DAYS: Record<PaymentsInterval, number> = { day: 1, week: 7, month: 30, year: 365 };

const inSeconds = () => Math.floor(clock.now() / 1000);

/** The membership that the user has, also one that ends with its period. */
export function findMembership({ subscriptions }: Wallet): Subscription | undefined {
  return subscriptions.find(({ tag, current_period_end }) => tag === 'zelkmd' && current_period_end > inSeconds());
}

/** Its first period is paid. */
export function startMembership(userId: string, { amount, currency, recurring }: OfferPrice): void {
  const wallet = wallets.get(userId);
  const { interval, intervalCount } = recurring ?? { interval: 'month', intervalCount: 1 };
  const start = inSeconds();
  const membership: Subscription = {
    id: newId('subscription'),
    tag: 'zelkmd',
    amount,
    next_billing_amount: amount,
    currency,
    interval,
    interval_count: intervalCount,
    cancel_at_period_end: false,
    current_period_start: start,
    current_period_end: start + periodOf(interval, intervalCount),
  };
  // One that could not be renewed is over with this.
  wallet.subscriptions = wallet.subscriptions.filter(({ tag }) => tag !== 'zelkmd');
  wallet.subscriptions.push(membership);
  planRenewal(userId, membership);
}

/** Tries what a refused card left unpaid with the card that is the default now. False when there was nothing. */
export function settleIncomplete(userId: string): boolean {
  const unpaid = incompleteOf(userId);
  for (const subscription of unpaid) renew(userId, subscription);
  return unpaid.length > 0;
}

export const hasIncomplete = (userId: string) => incompleteOf(userId).length > 0;

function incompleteOf(userId: string): Subscription[] {
  return wallets.get(userId).subscriptions.filter(({ current_period_end }) => current_period_end <= inSeconds());
}

function planRenewal(userId: string, subscription: Subscription): void {
  clock.after(subscription.current_period_end * 1000 - clock.now(), () => {
    const wallet = wallets.get(userId);
    if (!wallet.subscriptions.includes(subscription)) return;
    if (subscription.cancel_at_period_end) {
      wallet.subscriptions = wallet.subscriptions.filter((other) => other !== subscription);
    } else {
      renew(userId, subscription);
    }
  });
}

function renew(userId: string, subscription: Subscription): void {
  const { id, next_billing_amount, interval, interval_count } = subscription;
  const { outcome } = charge(userId, { what: 'Membership, next period', amount: next_billing_amount, reference: id });
  if (outcome === 'refused') return;
  subscription.current_period_start = subscription.current_period_end;
  subscription.current_period_end += periodOf(interval, interval_count);
  planRenewal(userId, subscription);
}

function periodOf(interval: PaymentsInterval, count: number): number {
  return DAYS[interval] * count * 24 * 60 * 60;
}
