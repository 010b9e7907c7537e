import { Hono } from 'hono';
import { readBody } from '../core/read-body';
import type { SignedIn } from '../people/signed-in';
import { addCard, removeCard, setDefaultCard, toCardSource, walletOf } from './wallets';

/** Cards, and the one that pays unless told otherwise. */
export const cardRoutes = new Hono<SignedIn>();

/** Everybody has one. It is no card, and the app doesn't show it. */
const bankAccount = { id: 'bank-account', isDefault: false };

cardRoutes.get('/sources', (context) => context.json([...walletOf(context).cards.map(toCardSource), bankAccount]));

/** Empty when there is no card: a 404 would stop the checkout. */
cardRoutes.get('/sources/default', (context) => {
  const card = walletOf(context).cards.find(({ isDefault }) => isDefault);
  return card ? context.json(toCardSource(card)) : context.body(null, 200);
});

cardRoutes.post('/sources', async (context) => {
  const { token, makeDefault = false } = await readBody<{ token: string; makeDefault: boolean }>(context);
  const source = addCard(walletOf(context), token ?? '', makeDefault);
  return context.json({ result: source });
});

cardRoutes.delete('/sources/:id', (context) => {
  removeCard(walletOf(context), context.req.param('id'));
  return context.json({});
});

cardRoutes.get('/customer', (context) =>
  context.json({ defaultPaymentMethod: walletOf(context).cards.find(({ isDefault }) => isDefault)?.id }),
);

cardRoutes.put('/customer', async (context) => {
  const { defaultPaymentMethod: id } = await readBody<{ defaultPaymentMethod: string }>(context);
  if (id) setDefaultCard(walletOf(context), id);
  return context.json({ defaultPaymentMethod: id });
});
