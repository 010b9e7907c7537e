import { Hono } from 'hono';
import type { PaymentStatusRequest } from '#/wire/src/payments';
import { chatOf } from '../chats/chat';
import { readBody } from '../core/read-body';
import { refuse } from '../core/refuse';
import { memberOf } from '../people/accounts';
import type { SignedIn } from '../people/signed-in';
import { partnerOf } from '../people/tokens';
import { vouchers } from './codes';
import { catalog, medication, paywallOf } from './prices';
import { paymentStatusOf } from './visit-payment';

/** What there is to pay for, and whether it has to be paid. */
export const offerRoutes = new Hono<SignedIn>();

offerRoutes.get('/paywall', (context) =>
  context.json(paywallOf(context.req.query('flowName'), partnerOf(context.var.claims))),
);

offerRoutes.get('/catalogs/:name', (context) => context.json({ name: context.req.param('name'), price: medication }));

offerRoutes.get('/prices/default', (context) => {
  const wanted = context.req.query('catalogItem');
  return context.json(catalog.filter(({ type }) => !wanted || type === wanted));
});

offerRoutes.get('/coupons', (context) => {
  const code = context.req.query('promotionCode') ?? '';
  return context.json(vouchers[code.toUpperCase()] ?? refuse(404, 'code_not_found'));
});

/** `window` says that nothing has to be paid any more: the visit is paid, or the user is a member. */
offerRoutes.post('/payment-status', async (context) => {
  const { account } = context.var;
  const { chatId, zelkMemberId } = await readBody<PaymentStatusRequest>(context);
  const chat = chatId ? chatOf(account, chatId) : undefined;
  return context.json(paymentStatusOf(account.user._id, memberOf(account, zelkMemberId || chat?.memberId).id, chat));
});
