import { PaymentTrack } from '#/services/src/enumerations/payment-track';

/** A screen of the checkout, or one of its two ends. */
export const CheckoutStep = {
  origin: 'origin',
  paywall: 'paywall',
  shipping: 'shipping',
  cart: 'cart',
  checkout: 'checkout',
  paymentMethods: 'paymentMethods',
  insuranceData: 'insuranceData',
  insurancePhoto: 'insurancePhoto',
  end: 'end',
} as const;
export type CheckoutStep = (typeof CheckoutStep)[keyof typeof CheckoutStep];

const { origin, paywall, shipping, cart, checkout, paymentMethods, insurancePhoto, end } = CheckoutStep;

/** Membership differs from the paywall only at its ends: its caller decides where the member goes next. */
export const stepsFromTrack: Record<PaymentTrack, CheckoutStep[]> = {
  [PaymentTrack.paywall]: [origin, paywall, cart, checkout, end],
  [PaymentTrack.shippingCheckout]: [origin, paywall, shipping, cart, checkout, end],
  [PaymentTrack.shipping]: [origin, shipping, end],
  [PaymentTrack.membership]: [origin, paywall, cart, checkout, end],
  [PaymentTrack.cart]: [origin, cart, checkout, end],
  [PaymentTrack.paymentMethods]: [origin, paymentMethods, end],
  [PaymentTrack.dataCollection]: [origin, insurancePhoto, end],
  [PaymentTrack.checkout]: [origin, checkout, end],
};

/** What is paid for. Offers and payments are asked for by it. */
export const Flow = {
  acute: 'acute',
  primary_care: 'primary-care',
  peds: 'peds',
  mh: 'mh',
  renew_rx: 'renew-rx',
  membership: 'membership',
  data_collection: 'data-collection',
} as const;
export type Flow = (typeof Flow)[keyof typeof Flow];

export const ProductTypes = {
  one_time: 'one_time',
  recurring: 'recurring',
  sdk_payment: 'sdk_payment',
} as const;
export type ProductTypes = (typeof ProductTypes)[keyof typeof ProductTypes];

export const CartTypes = {
  MEMBERSHIP: 'MEMBERSHIP',
  MEDICATION: 'MEDICATION',
  MEMBERSHIP_MEDICATION: 'MEMBERSHIP_MEDICATION',
  GENERIC: 'GENERIC',
} as const;
export type CartTypes = (typeof CartTypes)[keyof typeof CartTypes];

export const DeliveryPreference = {
  shipping: 'shipping',
  pharmacy: 'pharmacy_pickup',
} as const;
export type DeliveryPreference = (typeof DeliveryPreference)[keyof typeof DeliveryPreference];

export const ChatTypes = {
  Acute: 'acute',
  PrimaryCare: 'primary_care',
  BehavioralHealth: 'behavioral_health',
} as const;

export const VisitSubTypes = {
  WellnessVisit: 'preventative_wellness_visit',
  Empty: '',
} as const;

/** Whose insurance it is. */
export const RELATION = {
  Self: 'Self',
  Spouce: 'Spouce',
  Child: 'Child',
} as const;
