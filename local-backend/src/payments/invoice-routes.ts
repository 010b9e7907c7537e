import { Hono } from 'hono';
import type { Invoice } from '#/wire/src/payments';
import { chatOf, isConversation } from '../chats/chat';
import { speak } from '../clinician/speak';
import { readBody } from '../core/read-body';
import { refuse } from '../core/refuse';
import type { SignedIn } from '../people/signed-in';
import { treatmentSubscriptions } from '../treatments/treatment-plans';
import { applyCode, createInvoice, payInvoice, refuseUnlessOpen } from './invoices';
import { hasIncomplete, settleIncomplete } from './subscriptions';
import { type Wallet, walletOf } from './wallets';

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
  refuseUnlessOpen(invoice);
  return context.json(promotionCode === undefined ? invoice : applyCode(invoice, promotionCode));
});

invoiceRoutes.post('/invoices/:id/pay', (context) => {
  const invoice = invoiceOf(walletOf(context), context.req.param('id'));
  return context.json(payInvoice(context.var.account.user._id, invoice, {}));
});

invoiceRoutes.post('/invoices/:id/void', (context) => {
  const invoice = invoiceOf(walletOf(context), context.req.param('id'));
  refuseUnlessOpen(invoice);
  invoice.status = 'void';
  return context.json(invoice);
});

/** The code that comes with the payment counts, whatever was tried on the invoice before. */
invoiceRoutes.post('/cart/pay', async (context) => {
  const { account } = context.var;
  const {
    items = [],
    promotionCode,
    chatId,
    paymentMethodId: cardId,
  } = await readBody<{
    items: Array<{ id: string }>;
    promotionCode: string;
    chatId: string;
    paymentMethodId: string;
  }>(context);
  const [item] = items;
  const kept = walletOf(context).invoices.find(({ id }) => id === item?.id);
  const invoice = kept ?? createInvoice(item?.id, promotionCode);
  if (kept && promotionCode !== undefined) applyCode(kept, promotionCode);
  const chat = chatId ? chatOf(account, chatId) : undefined;
  const outcome = payInvoice(account.user._id, invoice, {
    cardId,
    chatId: chat?.id,
    idempotencyKey: context.req.header('idempotency-key'),
  });
  // Whoever was asked for it in the chat gets the receipt with her thanks: nothing may come between question and answer.
  const isAsked = chat?.messages.at(-1)?.type === 'sdk_zelk_md_payments';
  if (chat && !isAsked && isConversation(chat)) speak(chat);
  return context.json(outcome);
});

invoiceRoutes.get('/subscriptions', (context) =>
  context.json([...walletOf(context).subscriptions, ...treatmentSubscriptions(context.var.account.user._id)]),
);

invoiceRoutes.post('/subscriptions', async (context) => {
  const {
    items = [],
    promotionCode,
    defaultPaymentMethod: cardId,
  } = await readBody<{
    items: Array<{ price: string }>;
    promotionCode: string;
    defaultPaymentMethod: string;
  }>(context);
  const invoice = createInvoice(items[0]?.price, promotionCode);
  return context.json(payInvoice(context.var.account.user._id, invoice, { cardId }));
});

/** A card that is refused again is told as 402. */
invoiceRoutes.post('/subscriptions/resolve-incomplete', (context) => {
  const { _id: userId } = context.var.account.user;
  if (!settleIncomplete(userId)) refuse(409, 'nothing_to_settle');
  if (hasIncomplete(userId)) refuse(402, 'The card was declined.');
  return context.json({});
});

function invoiceOf({ invoices }: Wallet, id: string): Invoice {
  return invoices.find((invoice) => invoice.id === id) ?? refuse(404, 'invoice_not_found');
}
