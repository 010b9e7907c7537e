import type { Voucher } from '#/wire/src/payments';

/** Typed at the checkout. Any other code is refused. */
export const vouchers: Record<string, Voucher> = {
  WELCOME20: { discountPercent: 20 },
  HARBOR: { employerName: 'Harbor Works', expiresAt: '2030-12-31T00:00:00.000Z' },
};
