import { Hono } from 'hono';
import type { Customer } from '#/wire/src/payments';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { vouchers } from '../../payments/codes';
import { applyVoucher, employerPlans } from '../../payments/employer-plans';
import { createInvoice, payInvoice } from '../../payments/invoices';
import { findByKey } from '../../payments/ledger';
import { buyPlan, findPlan } from '../../payments/plan-offer';
import { catalog, offerItem, review } from '../../payments/prices';
import { setRenewal } from '../../payments/subscriptions';
import { userPaymentRoutes } from '../../payments/user-payment-routes';
import { findOpenReview } from '../../payments/visit-payment';
import { walletOf } from '../../payments/wallets';
import type { SignedIn } from '../../people/signed-in';

/** Payments through the main backend: the older routes, and everything of the user's. */
export const paymentRoutes = new Hono<SignedIn>();

paymentRoutes.get('/api/v1/customers', (context) => {
  const customer: Customer = {
    activeEmployerPlan: employerPlans.get(context.var.account.user._id),
    defaultPaymentMethod: walletOf(context).cards.find(({ isDefault }) => isDefault)?.id,
  };
  return context.json(customer);
});

paymentRoutes.get('/api/v1/products', (context) =>
  context.json({ _id: 'product-zelkmd', name: context.req.query('name') }),
);

paymentRoutes.get('/api/v1/codes/:code', (context) =>
  context.json(vouchers[context.req.param('code').toUpperCase()] ?? refuse(404, 'code_not_found')),
);

paymentRoutes.post('/api/v1/codes/:code/apply', (context) => {
  const voucher = vouchers[context.req.param('code').toUpperCase()] ?? refuse(404, 'code_not_found');
  applyVoucher(context.var.account.user._id, voucher);
  return context.json(voucher);
});

paymentRoutes.get('/api/v2/offerItems/:name', (context) => context.json(offerItem));

paymentRoutes.post('/api/v2/offerItems/:id/purchase/', async (context) => {
  const { singlePaidOrder, idempotencyKey } = await readBody<{ singlePaidOrder: boolean; idempotencyKey?: string }>(
    context,
  );
  const plan = findPlan(context.req.param('id'));
  if (plan) {
    buyPlan(context.var.account.user._id, plan, idempotencyKey);
    return context.json({});
  }
  const wallet = walletOf(context);
  const paid = singlePaidOrder && !findByKey(wallet, idempotencyKey) ? findOpenReview(wallet) : undefined;
  if (paid) return context.json({ invoiceId: paid.reference });
  const invoice = createInvoice(singlePaidOrder ? review.id : 'price-membership', undefined);
  const outcome = payInvoice(context.var.account.user._id, invoice, { idempotencyKey });
  if ('error' in outcome) refuse(402, outcome.error);
  return context.json(outcome);
});

paymentRoutes.get('/api/v2/user/subscriptions', (context) => context.json(walletOf(context).subscriptions));

for (const [action, ends] of Object.entries({ cancel: true, activate: false })) {
  paymentRoutes.post(`/api/v2/user/subscriptions/:id/autoRenew/${action}`, (context) => {
    const { subscriptions } = walletOf(context);
    const subscription =
      subscriptions.find(({ id }) => id === context.req.param('id')) ?? refuse(404, 'no_subscription');
    setRenewal(context.var.account.user._id, subscription, !ends);
    return context.json(subscription);
  });
}

paymentRoutes.get('/api/v2/user/orders/exist', (context) =>
  context.json({ exist: findOpenReview(walletOf(context)) !== undefined }),
);

paymentRoutes.get('/api/v3/prices/catalog', (context) => {
  const wanted = context.req.query('catalogItem');
  return context.json(catalog.filter(({ type }) => !wanted || type === wanted));
});

paymentRoutes.route('/api/v3/users/authenticated', userPaymentRoutes);
