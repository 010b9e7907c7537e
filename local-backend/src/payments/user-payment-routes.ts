import { Hono } from 'hono';
import type { InsuranceChanges, Invoice, Order, PaymentStatus, PaymentStatusRequest } from '#/wire/src/payments';
import { newId } from '../core/new-id';
import { readBody } from '../core/read-body';
import { refuse } from '../core/refuse';
import { memberOf } from '../people/accounts';
import type { SignedIn } from '../people/signed-in';
import { vouchers } from './codes';
import { catalog, medication, paywall, priceById } from './prices';
import {
  addCard,
  applyCode,
  createInvoice,
  insurances,
  type PaymentOutcome,
  pay,
  removeCard,
  setDefaultCard,
  type Wallet,
  wallets,
} from './wallets';

/** What the user who is logged in pays with and for. The payments service and the main backend share these routes. */
export const userPaymentRoutes = new Hono<SignedIn>();

interface InvoiceRequest {
  priceId: string;
  sourceId: string;
  promotionCode: string;
}

userPaymentRoutes.get('/sources', (context) => context.json(walletOf(context).cards));

/** Empty when there is no card: a 404 would stop the checkout. */
userPaymentRoutes.get('/sources/default', (context) => {
  const card = walletOf(context).cards.find(({ isDefault }) => isDefault);
  return card ? context.json(card) : context.body(null, 200);
});

userPaymentRoutes.post('/sources', async (context) => {
  const { token, makeDefault = false } = await readBody<{ token: string; makeDefault: boolean }>(context);
  if (!token) return refuse(400, 'no_token');
  const source = addCard(walletOf(context), token, makeDefault);
  return context.json({ result: source });
});

userPaymentRoutes.delete('/sources/:id', (context) => {
  removeCard(walletOf(context), context.req.param('id'));
  return context.json({});
});

userPaymentRoutes.get('/customer', (context) =>
  context.json({ defaultPaymentMethod: walletOf(context).cards.find(({ isDefault }) => isDefault)?.id }),
);

userPaymentRoutes.put('/customer', async (context) => {
  const { defaultPaymentMethod: id } = await readBody<{ defaultPaymentMethod: string }>(context);
  if (id) setDefaultCard(walletOf(context), id);
  return context.json({ defaultPaymentMethod: id });
});

userPaymentRoutes.get('/paywall', (context) => context.json(paywall));

userPaymentRoutes.get('/catalogs/:name', (context) =>
  context.json({ name: context.req.param('name'), price: medication }),
);

userPaymentRoutes.get('/prices/default', (context) => {
  const wanted = context.req.query('catalogItem');
  return context.json(catalog.filter(({ type }) => !wanted || type === wanted));
});

userPaymentRoutes.get('/coupons', (context) => {
  const code = context.req.query('promotionCode') ?? '';
  return context.json(vouchers[code.toUpperCase()] ?? refuse(404, 'code_not_found'));
});

userPaymentRoutes.post('/payment-status', async (context) => {
  await readBody<PaymentStatusRequest>(context);
  const isMember = walletOf(context).subscriptions.length > 0;
  const insurance = insurances.get(memberOf(context.var.account, undefined).id);
  const status: PaymentStatus = {
    requiresPayment: !isMember && insurance?.status !== 'active',
    insuranceStatus: insurance?.status ?? 'inactive',
  };
  return context.json(status);
});

userPaymentRoutes.post('/invoices/preview', async (context) => {
  const { items = [], promotionCode } = await readBody<{ items: Array<{ price: string }>; promotionCode: string }>(
    context,
  );
  return context.json(createInvoice(items[0]?.price, promotionCode));
});

userPaymentRoutes.post('/invoices', async (context) => {
  const { priceId, promotionCode } = await readBody<InvoiceRequest>(context);
  const invoice = createInvoice(priceId, promotionCode);
  walletOf(context).invoices.push(invoice);
  return context.json(invoice);
});

userPaymentRoutes.get('/invoices/:id', (context) =>
  context.json(invoiceOf(walletOf(context), context.req.param('id'))),
);

userPaymentRoutes.patch('/invoices/:id/update', async (context) => {
  const { promotionCode } = await readBody<InvoiceRequest>(context);
  const invoice = invoiceOf(walletOf(context), context.req.param('id'));
  return context.json(promotionCode === undefined ? invoice : applyCode(invoice, promotionCode));
});

userPaymentRoutes.post('/invoices/:id/pay', (context) => {
  const wallet = walletOf(context);
  return context.json(pay(wallet, invoiceOf(wallet, context.req.param('id')), undefined));
});

userPaymentRoutes.post('/invoices/:id/void', (context) => {
  const invoice = invoiceOf(walletOf(context), context.req.param('id'));
  invoice.status = 'void';
  return context.json(invoice);
});

/** The same key gets the first outcome again, so that a repeated request never pays twice. */
userPaymentRoutes.post('/cart/pay', async (context) => {
  const wallet = walletOf(context);
  const key = context.req.header('idempotency-key');
  const earlier = key && wallet.outcomes.get(key);
  if (earlier) return context.json(earlier);
  const {
    items = [],
    promotionCode,
    paymentMethodId,
  } = await readBody<{
    items: Array<{ id: string }>;
    promotionCode: string;
    paymentMethodId: string;
  }>(context);
  const [item] = items;
  const invoice = wallet.invoices.find(({ id }) => id === item?.id) ?? createInvoice(item?.id, promotionCode);
  const outcome: PaymentOutcome = pay(wallet, invoice, paymentMethodId);
  if (key) wallet.outcomes.set(key, outcome);
  return context.json(outcome);
});

userPaymentRoutes.get('/subscriptions', (context) => context.json(walletOf(context).subscriptions));

userPaymentRoutes.post('/subscriptions', async (context) => {
  const {
    items = [],
    promotionCode,
    defaultPaymentMethod,
  } = await readBody<{
    items: Array<{ price: string }>;
    promotionCode: string;
    defaultPaymentMethod: string;
  }>(context);
  return context.json(pay(walletOf(context), createInvoice(items[0]?.price, promotionCode), defaultPaymentMethod));
});

userPaymentRoutes.post('/subscriptions/resolve-incomplete', () => refuse(409, 'nothing_to_settle'));

userPaymentRoutes.post('/orders/preview', async (context) => {
  const { items = [] } = await readBody<{ items: Array<{ sku?: string; skuId?: string }> }>(context);
  const amounts = items.map(({ sku, skuId }) => priceById(sku ?? skuId).amount);
  return context.json({ items, amount: amounts.reduce((sum, amount) => sum + amount, 0), currency: 'usd' });
});

userPaymentRoutes.post('/orders', async (context) => {
  const { currency = 'usd', skuId, promotionCode } = await readBody<Order>(context);
  const order: Order = {
    id: newId('order'),
    currency,
    skuId,
    promotionCode,
    amount: priceById(skuId).amount,
    status: 'created',
  };
  walletOf(context).orders.push(order);
  return context.json(order);
});

userPaymentRoutes.get('/orders/:id', (context) => context.json(orderOf(walletOf(context), context.req.param('id'))));

userPaymentRoutes.patch('/orders/:id', async (context) => {
  const { promotionCode } = await readBody<Order>(context);
  return context.json(Object.assign(orderOf(walletOf(context), context.req.param('id')), { promotionCode }));
});

userPaymentRoutes.post('/orders/:id/pay', (context) => {
  const order = orderOf(walletOf(context), context.req.param('id'));
  order.status = 'paid';
  return context.json(order);
});

userPaymentRoutes.on('GET', ['/insurance', '/insurance/:memberId'], (context) => {
  const insurance = insurances.get(memberOf(context.var.account, context.req.param('memberId')).id);
  return insurance ? context.json(insurance) : context.body(null, 200);
});

userPaymentRoutes.on(['POST', 'PATCH'], ['/insurance', '/insurance/:memberId'], async (context) => {
  const { id } = memberOf(context.var.account, context.req.param('memberId'));
  const changes = await readBody<InsuranceChanges>(context);
  if (Object.values(changes).every((value) => value === null)) {
    insurances.set(id, undefined);
    return context.json({});
  }
  const { insuranceCardFront: front, insuranceCardBack: back, payerName, memberId } = changes;
  const { origin } = new URL(context.req.url);
  const kept = insurances.get(id);
  const insurance = {
    ...kept,
    payerName: payerName ?? kept?.payerName,
    memberId: memberId ?? kept?.memberId,
    insuranceCardFrontURL: front ? `${origin}/zelk-uploads/${front}` : kept?.insuranceCardFrontURL,
    insuranceCardBackURL: back ? `${origin}/zelk-uploads/${back}` : kept?.insuranceCardBackURL,
    status: 'active' as const,
    payer: { configuration: { participating: true } },
  };
  insurances.set(id, insurance);
  return context.json(insurance);
});

function walletOf(context: { var: SignedIn['Variables'] }): Wallet {
  return wallets.get(context.var.account.user._id);
}

function invoiceOf({ invoices }: Wallet, id: string): Invoice {
  return invoices.find((invoice) => invoice.id === id) ?? refuse(404, 'invoice_not_found');
}

function orderOf({ orders }: Wallet, id: string): Order {
  return orders.find((order) => order.id === id) ?? refuse(404, 'order_not_found');
}
