import type { Customer, Voucher } from '#/wire/src/payments';
import { clock } from '../core/clock';
import { keptByOwner } from '../core/kept-by-owner';
import { findMembership } from './subscriptions';
import { wallets } from './wallets';

/** Of each user whose employer pays for the membership. It begins with the employer's code. */
export const employerPlans = keptByOwner<Customer['activeEmployerPlan']>(() => undefined);

/** Whether a membership covers the user's visits: their own, or the one that their employer pays for. */
export function isMember(userId: string, at = clock.now()): boolean {
  const employerPlan = employerPlans.get(userId);
  const endsAt = employerPlan?.expiresAt ? Date.parse(employerPlan.expiresAt) : Infinity;
  return (employerPlan && at < endsAt) || findMembership(wallets.get(userId), at) !== undefined;
}

export function applyVoucher(userId: string, { employerName, expiresAt }: Voucher): void {
  if (employerName) employerPlans.set(userId, { employerName, expiresAt });
}
