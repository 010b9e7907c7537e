import { reads } from '#/http-client/src/test/reads';
import { issueCardToken } from '../../../../local-backend/src/payments/cards';
import { api } from '../api';

const VISIT = 'price-one-time';
const items = [{ price: 'price-membership', quantity: 1 }];

const createOrder = async () => (await api.createOrder('usd', VISIT)).id;
const createInvoice = async () => (await api.createInvoice({ currency: 'usd', priceId: VISIT })).id;

async function subscribe(): Promise<string> {
  await api.createSubscription({ items });
  const [subscription] = (await api.getUserSubscriptionByProductName('ZelkMD')) ?? [];
  return subscription?.id ?? '';
}

export const paymentsCalls = {
  getOrCreateStripeCustomer: () => api.getOrCreateStripeCustomer(''),
  getOfferItemByName: () => reads(api.getOfferItemByName('', 'zelkmd'), '_id', 'priceCents'),
  updateCustomer: () => api.updateCustomer({ metadata: {} }),
  getVoucherValidation: () => reads(api.getVoucherValidation('WELCOME20', 'ZelkMD'), 'discountPercent'),
  applyVoucher: () => api.applyVoucher('WELCOME20', 'ZelkMD'),
  getProductByName: () => api.getProductByName('ZelkMD'),
  purchaseProductByOfferItemId: () => api.purchaseProductByOfferItemId('offer', 'ZelkMD', 'key'),
  getUserSubscriptionByProductName: async () => expect(await subscribe()).not.toBe(''),
  cancelUserSubscription: async () => api.cancelUserSubscription(await subscribe()),
  activateUserSubscription: async () => api.activateUserSubscription(await subscribe()),
  getUserOrdersByProductName: () => reads(api.getUserOrdersByProductName('ZelkMD'), 'exist'),
  listSubscriptions: () => api.listSubscriptions('ZelkMD', 'active'),
  createSubscription: () => api.createSubscription({ items }),
  resolveIncompleteSubscriptions: () =>
    expect(api.resolveIncompleteSubscriptions()).rejects.toMatchObject({ response: { status: 409 } }),
  getOrderPreview: () => reads(api.getOrderPreview([{ skuId: VISIT, quantity: 1 }]), 'data'),
  createOrder: () => reads(api.createOrder('usd', VISIT), 'id'),
  getOrder: async () => reads(api.getOrder(await createOrder()), 'id'),
  updateOrder: async () => reads(api.updateOrder(await createOrder()), 'id'),
  payOrder: async () => reads(api.payOrder(await createOrder(), 'card-ana'), 'status'),
  getInvoicePreview: () => reads(api.getInvoicePreview({ items }), 'total'),
  createInvoice: () => reads(api.createInvoice({ currency: 'usd', priceId: VISIT }), 'id'),
  getInvoice: async () => reads(api.getInvoice(await createInvoice()), 'id', 'total'),
  updateInvoice: async () => reads(api.updateInvoice(await createInvoice(), undefined, 'NONE'), 'discount'),
  payInvoice: async () => api.payInvoice(await createInvoice()),
  voidInvoice: async () => api.voidInvoice(await createInvoice()),
  getSources: () => reads(api.getSources(), 'data'),
  getDefaultPaymentMethod: async () => {
    await reads(api.getDefaultPaymentMethod(), 'id', 'card');
    await api.deleteSource('card-ana');
    expect(await api.getDefaultPaymentMethod()).toBeUndefined();
  },
  createSource: () => {
    const token = issueCardToken({ number: '5555 5555 5555 4444', month: 4, year: 2040 });
    return reads(api.createSource(token, 'card', true), 'data');
  },
  deleteSource: () => api.deleteSource('card-ana'),
  payCart: () => api.payCart([{ id: VISIT, quantity: 1 }], 'visit'),
  getCoupon: () => api.getCoupon('WELCOME20'),
  getCatalog: () => api.getCatalog('medication'),
  getMembershipCheckoutData: () => api.getMembershipCheckoutData(),
};
