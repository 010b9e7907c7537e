import type { Customer, Voucher } from '#/wire/src/payments';
import { keptByOwner } from '../core/kept-by-owner';

/** Of each user whose employer pays for the membership. It begins with the employer's code. */
export const employerPlans = keptByOwner<Customer['activeEmployerPlan']>(() => undefined);

export function applyVoucher(userId: string, { employerName, expiresAt }: Voucher): void {
  if (employerName) employerPlans.set(userId, { employerName, expiresAt });
}
