import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { handlePreview } from './handle-preview';

beforeEach(() => logIn('ana'));

test.each([
  ['one_time', 'price-one-time', 'WELCOME20', { total: 28, discount: 7 }],
  ['one_time', 'price-one-time', 'NONE', { total: 35, discount: 0, error: 'The code NONE is not valid.' }],
  ['recurring', 'price-membership', 'WELCOME20', { total: 23.2, discount: 5.8 }],
  ['recurring', 'price-membership', undefined, { total: 29, discount: 0 }],
] as const)('%s: %s with the code %s costs what the service says, in dollars', async (type, id, code, expected) => {
  const { order, totalDiscount, discountError: error } = await handlePreview({ id, type, promotionCode: code });
  expect({ total: order?.total, discount: totalDiscount, error }).toEqual(expected);
});

test.each(['one_time', 'recurring'] as const)('%s: no order where the price can’t be told', async (type) => {
  backend.fail('POST /payments/api/v3/users/authenticated/invoices', 'offline');
  expect(await handlePreview({ id: 'price', type })).toMatchObject({ order: null, totalDiscount: 0 });
});
