import { Hono } from 'hono';
import type { Invoice } from '#/wire/src/payments';
import { readBody } from '../core/read-body';
import { refuse } from '../core/refuse';
import type { SignedIn } from '../people/signed-in';
import { applyCode, createInvoice, type PaymentOutcome, pay, type Wallet, walletOf } from './wallets';

/** Invoices, and the ways to pay one. */
export const invoiceRoutes = new Hono<SignedIn>();

interface InvoiceRequest {
  priceId: string;
  sourceId: string;
  promotionCode: string;
}

invoiceRoutes.post('/invoices/preview', async (context) => {
  const { items = [], promotionCode } = await readBody<{ items: Array<{ price: string }>; promotionCode: string }>(
    context,
  );
  return context.json(createInvoice(items[0]?.price, promotionCode));
});

invoiceRoutes.post('/invoices', async (context) => {
  const { priceId, promotionCode } = await readBody<InvoiceRequest>(context);
  const invoice = createInvoice(priceId, promotionCode);
  walletOf(context).invoices.push(invoice);
  return context.json(invoice);
});

invoiceRoutes.get('/invoices/:id', (context) => context.json(invoiceOf(walletOf(context), context.req.param('id'))));

invoiceRoutes.patch('/invoices/:id/update', async (context) => {
  const { promotionCode } = await readBody<InvoiceRequest>(context);
  const invoice = invoiceOf(walletOf(context), context.req.param('id'));
  return context.json(promotionCode === undefined ? invoice : applyCode(invoice, promotionCode));
});

invoiceRoutes.post('/invoices/:id/pay', (context) => {
  const wallet = walletOf(context);
  return context.json(pay(wallet, invoiceOf(wallet, context.req.param('id')), undefined));
});

invoiceRoutes.post('/invoices/:id/void', (context) => {
  const invoice = invoiceOf(walletOf(context), context.req.param('id'));
  invoice.status = 'void';
  return context.json(invoice);
});

/** The same key gets the first outcome again, so that a repeated request never pays twice. */
invoiceRoutes.post('/cart/pay', async (context) => {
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

invoiceRoutes.get('/subscriptions', (context) => context.json(walletOf(context).subscriptions));

invoiceRoutes.post('/subscriptions', async (context) => {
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

invoiceRoutes.post('/subscriptions/resolve-incomplete', () => refuse(409, 'nothing_to_settle'));

function invoiceOf({ invoices }: Wallet, id: string): Invoice {
  return invoices.find((invoice) => invoice.id === id) ?? refuse(404, 'invoice_not_found');
}
