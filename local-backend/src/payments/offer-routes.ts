import { Hono } from 'hono';
import type { PaymentStatus } from '#/wire/src/payments';
import { refuse } from '../core/refuse';
import { memberOf } from '../people/accounts';
import type { SignedIn } from '../people/signed-in';
import { vouchers } from './codes';
import { catalog, medication, paywall } from './prices';
import { insurances, walletOf } from './wallets';

/** What there is to pay for, and whether it has to be paid. */
export const offerRoutes = new Hono<SignedIn>();

offerRoutes.get('/paywall', (context) => context.json(paywall));

offerRoutes.get('/catalogs/:name', (context) => context.json({ name: context.req.param('name'), price: medication }));

offerRoutes.get('/prices/default', (context) => {
  const wanted = context.req.query('catalogItem');
  return context.json(catalog.filter(({ type }) => !wanted || type === wanted));
});

offerRoutes.get('/coupons', (context) => {
  const code = context.req.query('promotionCode') ?? '';
  return context.json(vouchers[code.toUpperCase()] ?? refuse(404, 'code_not_found'));
});

offerRoutes.post('/payment-status', (context) => {
  const isMember = walletOf(context).subscriptions.length > 0;
  const insurance = insurances.get(memberOf(context.var.account, undefined).id);
  const status: PaymentStatus = {
    requiresPayment: !isMember && insurance?.status !== 'active',
    insuranceStatus: insurance?.status ?? 'inactive',
  };
  return context.json(status);
});
