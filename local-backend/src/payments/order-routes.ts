/*
 * Keeps one-time orders in the wallet of the signed-in user and takes them from `created` to
 * `paid`. An order gets its amount from the price list when it is placed, and paying for it goes
 * through the ledger, which finds the card and records a refusal as well. Orders are looked up by
 * id in the caller's own wallet, so an id that isn't there ends in a 404.
 */
import { Hono } from 'hono';
import type { Order } from '#/wire/src/payments';
import { newId } from '../core/new-id';
import { readBody } from '../core/read-body';
import { refuse } from '../core/refuse';
import type { SignedIn } from '../people/signed-in';
import { charge } from './ledger';
import { priceById } from './prices';
import { type Wallet, walletOf } from './wallets';

/** One-time orders, the older kind of invoice. */
export const orderRoutes = new Hono<SignedIn>();

orderRoutes.post('/orders/preview', async (context) => {
  const { items = [] } = await readBody<{ items: Array<{ sku?: string; skuId?: string }> }>(context);
  // An item may name its price as `sku` or `skuId`, and `sku` wins where both are given. Without
  // items the sum is 0.
  const amounts = items.map(({ sku, skuId }) => priceById(sku ?? skuId).amount);
  return context.json({ items, amount: amounts.reduce((sum, amount) => sum + amount, 0), currency: 'usd' });
});

orderRoutes.post('/orders', async (context) => {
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

orderRoutes.get('/orders/:id', (context) => context.json(orderOf(walletOf(context), context.req.param('id'))));

orderRoutes.patch('/orders/:id', async (context) => {
  const { promotionCode } = await readBody<Order>(context);
  return context.json(Object.assign(orderOf(walletOf(context), context.req.param('id')), { promotionCode }));
});

orderRoutes.post('/orders/:id/pay', async (context) => {
  const order = orderOf(walletOf(context), context.req.param('id'));
  // The charge below carries no idempotency key, so it is this status that keeps a repeated
  // request from charging again.
  if (order.status === 'paid') return context.json(order);
  const { sourceId } = await readBody<{ sourceId: string }>(context);
  const { _id: userId } = context.var.account.user;
  const { refusal } = charge(userId, { what: 'Order', amount: order.amount, cardId: sourceId, reference: order.id });
  // A refusal ends the request here, so the order stays `created` and can be paid with another
  // card.
  if (refusal) refuse(402, refusal);
  order.status = 'paid';
  return context.json(order);
});

function orderOf({ orders }: Wallet, id: string): Order {
  return orders.find((order) => order.id === id) ?? refuse(404, 'order_not_found');
}
