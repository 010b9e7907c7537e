import { reads } from '#/http-client/src/test/reads';
import { api } from '../api';

const items = [{ price: 'monthly', quantity: 1 }];

const createOrder = async () => (await api.createOrder('usd', 'sku')).id;
const createInvoice = async () => (await api.createInvoice({ currency: 'usd', priceId: 'one_time' })).id;

export const paymentsCalls = {
  getOrCreateStripeCustomer: () => api.getOrCreateStripeCustomer(''),
  getOfferItemByName: () => reads(api.getOfferItemByName('', 'zelkmd'), '_id', 'priceCents'),
  updateCustomer: () => api.updateCustomer({ metadata: {} }),
  getVoucherValidation: () => reads(api.getVoucherValidation('WELCOME/10', 'ZelkMD'), 'discountPercent'),
  applyVoucher: () => api.applyVoucher('WELCOME/10', 'ZelkMD'),
  getProductByName: () => api.getProductByName('ZelkMD'),
  purchaseProductByOfferItemId: () => api.purchaseProductByOfferItemId('offer', 'ZelkMD'),
  getUserSubscriptionByProductName: () => api.getUserSubscriptionByProductName('ZelkMD'),
  cancelUserSubscription: () => api.cancelUserSubscription('subscription'),
  activateUserSubscription: () => api.activateUserSubscription('subscription'),
  getUserOrdersByProductName: () => reads(api.getUserOrdersByProductName('ZelkMD'), 'exist'),
  listSubscriptions: () => api.listSubscriptions('ZelkMD', 'active'),
  createSubscription: () => api.createSubscription({ items }),
  resolveIncompleteSubscriptions: () =>
    expect(api.resolveIncompleteSubscriptions()).rejects.toMatchObject({ response: { status: 409 } }),
  getOrderPreview: () => reads(api.getOrderPreview(items), 'data'),
  createOrder: () => reads(api.createOrder('usd', 'sku'), 'id'),
  getOrder: async () => reads(api.getOrder(await createOrder()), 'id'),
  updateOrder: async () => reads(api.updateOrder(await createOrder()), 'id'),
  payOrder: async () => reads(api.payOrder(await createOrder(), 'card'), 'status'),
  getInvoicePreview: () => reads(api.getInvoicePreview({ items }), 'total'),
  createInvoice: () => reads(api.createInvoice({ currency: 'usd', priceId: 'one_time' }), 'id'),
  getInvoice: async () => reads(api.getInvoice(await createInvoice()), 'id', 'total'),
  updateInvoice: async () => reads(api.updateInvoice(await createInvoice(), undefined, 'NONE'), 'discount'),
  payInvoice: async () => api.payInvoice(await createInvoice()),
  voidInvoice: async () => api.voidInvoice(await createInvoice()),
  getSources: () => reads(api.getSources(), 'data'),
  getDefaultPaymentMethod: () => api.getDefaultPaymentMethod(),
  createSource: () => reads(api.createSource('tok_visa', 'card', true), 'data'),
  deleteSource: () => api.deleteSource('card'),
  payCart: () => api.payCart([{ id: 'one_time', quantity: 1 }], 'visit'),
  getCoupon: () => api.getCoupon('WELCOME10'),
  getCatalog: () => api.getCatalog('medication'),
  getMembershipCheckoutData: () => api.getMembershipCheckoutData(),
};
