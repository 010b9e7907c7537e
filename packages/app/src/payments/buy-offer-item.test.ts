import { keepAttempt } from '#/payments/src/charging/payment-attempts';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { buyOfferItem } from './buy-offer-item';

test('what another tab is paying for is not asked for under a second key', async () => {
  await logIn('ana');
  const order = { itemId: 'plan-monthly', productId: 'product' };
  keepAttempt({ kind: 'offer', order, key: 'another tab', since: Date.now() });
  await buyOfferItem(order.itemId, order.productId);
  const requests = backend.requests('POST /main/payments/api/v2/offerItems/*/purchase/');
  expect(requests.map(({ body }) => Object(body).idempotencyKey)).toEqual(['another tab']);
});
