import type { Voucher } from '#/wire/src/payments';
import { clock } from '../core/clock';

/** Typed at the checkout. Any other code is refused. */
export const vouchers: Record<string, Voucher> = {
  WELCOME20: { discountPercent: 20 },
  FREEVISIT: { discountPercent: 100 },
  SUMMER: { discountPercent: 50, expiresAt: '2024-09-01T00:00:00.000Z' },
  HARBOR: { employerName: 'Harbor Works', expiresAt: '2030-12-31T00:00:00.000Z' },
};

/** What a code takes off, or why it can't be used. */
export function readCoupon(code: string): { percent: number } | { error: string } {
  const { discountPercent, expiresAt } = vouchers[code.toUpperCase()] ?? {};
  if (!discountPercent) return { error: `The code ${code} is not valid.` };
  if (expiresAt && Date.parse(expiresAt) < clock.now()) return { error: `The code ${code} has expired.` };
  return { percent: discountPercent };
}
