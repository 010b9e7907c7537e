import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { isPaymentUnclear, pay, payCart } from './pay';
import type { Payment } from './payment';

const CART = 'POST /payments/api/v3/users/authenticated/cart/pay';
const OFFER = 'POST /main/payments/api/v2/offerItems/*/purchase/';

const visit = { flowName: 'acute', promotionCode: '', chatId: '', paymentMethodId: 'card-ana' };

const payments: Array<[request: string, payment: Payment, another: Payment]> = [
  [
    CART,
    // An insured visit's item has no key of an offer.
    { kind: 'cart', order: { ...visit, items: [{ id: 'price-one-time', quantity: 1, key: undefined }] } },
    { kind: 'cart', order: { ...visit, items: [{ id: 'price-membership', quantity: 1 }] } },
  ],
  [
    OFFER,
    { kind: 'offer', order: { itemId: 'offer-renewal', productId: '' } },
    { kind: 'offer', order: { itemId: 'plan-monthly', productId: '' } },
  ],
];

test.each(payments)(
  '%s is sent again under its key, and another order under another',
  async (request, payment, another) => {
    await logIn('ana');
    backend.fail(request, 'reply lost');
    for (const order of [payment, payment, another]) await expect(pay(order)).rejects.toThrow();
    const [first, again, other] = backend
      .requests(request)
      .map(({ headers, body }) => headers['idempotency-key'] ?? Object(body).idempotencyKey);
    expect(first).toMatch(/./);
    expect(again).toBe(first);
    expect(other).not.toBe(first);
  },
);

test('a refused order isn’t taken for an earlier one that had no answer', async () => {
  await logIn('ana');
  const orders = ['price-one-time', 'price-membership'].map((id) => ({ ...visit, items: [{ id, quantity: 1 }] }));
  for (const [index, order] of orders.entries()) {
    backend.fail(CART, index ? 402 : 'offline', { times: 1 });
    await payCart(order);
  }
  expect(await Promise.all(orders.map((order) => isPaymentUnclear(order)))).toEqual([true, false]);
});

test('a refusal that isn’t put in words is one all the same', async () => {
  await logIn('ana');
  backend.fail(CART, 200, { body: { error: { code: 'card_declined' } } });
  expect(await payCart({ ...visit, items: [] })).toMatchObject({ stripeError: true });
});
