/** Chooses the steps of a checkout. */
export const PaymentTrack = {
  paywall: 'paywall',
  shippingCheckout: 'shipping_checkout',
  shipping: 'shipping',
  membership: 'membership',
  cart: 'cart',
  paymentMethods: 'payment_methods',
  dataCollection: 'data_collection',
  checkout: 'checkout',
} as const;

/**
 * The values: 'shipping_checkout' fits, while the key 'shippingCheckout' does not, though for
 * 'paywall' both are spelt alike.
 */
export type PaymentTrack = (typeof PaymentTrack)[keyof typeof PaymentTrack];
