/** How a member pays for care. */
export const PaymentType = {
  NONE: 'none',
  ONE_TIME: 'one_time',
  SUBSCRIPTION: 'subscription',
  EMPLOYER_CODE: 'employer_code',
} as const;
export type PaymentType = (typeof PaymentType)[keyof typeof PaymentType];

export const PAYMENTS_PRODUCTS = {
  ZelkMD: 'ZelkMD',
} as const;

/** HTTP statuses of settling unpaid subscriptions. */
export const ResolveSubscriptionResult = {
  NoIncompleteSubscriptionsFound: 409,
} as const;

export const PaymentsInterval = {
  DAY: 'day',
  WEEK: 'week',
  MONTH: 'month',
  YEAR: 'year',
} as const;
export type PaymentsInterval = (typeof PaymentsInterval)[keyof typeof PaymentsInterval];

export const CouponDiscountType = {
  PERCENT: 'percent',
} as const;
export type CouponDiscountType = (typeof CouponDiscountType)[keyof typeof CouponDiscountType];

export const SubscriptionStatus = {
  ACTIVE: 'active',
  PAST_DUE: 'past_due',
  CANCELED: 'canceled',
} as const;
export type SubscriptionStatus = (typeof SubscriptionStatus)[keyof typeof SubscriptionStatus];

export const SubscriptionTag = {
  ZelkMD: 'zelkmd',
  BH: 'bh',
  ED: 'ed',
  BC: 'bc',
} as const;
export type SubscriptionTag = (typeof SubscriptionTag)[keyof typeof SubscriptionTag];

/** Whether a changed subscription is billed from now on, or on its usual day. */
export const BillingAnchor = {
  Now: 'now',
  Unchanged: 'unchanged',
} as const;
export type BillingAnchor = (typeof BillingAnchor)[keyof typeof BillingAnchor];

/** What the catalogue sells. */
export const CatalogItem = {
  ONE_TIME: 'one_time',
  MONTHLY_MEMBERSHIP: 'monthly_membership',
  MEDICATION: 'medication',
} as const;

/** Of an invoice. */
export const Status = {
  Draft: 'draft',
  Open: 'open',
  Paid: 'paid',
  Uncollectible: 'uncollectible',
  Void: 'void',
} as const;
export type Status = (typeof Status)[keyof typeof Status];

export const InsuranceStatus = {
  ACTIVE: 'active',
  INACTIVE: 'inactive',
  NETWORK: 'network',
  OUT_OF_NETWORK: 'outOfNetwork',
  UNKNOWN: 'unknown',
} as const;
export type InsuranceStatus = (typeof InsuranceStatus)[keyof typeof InsuranceStatus];

export interface Card {
  /** "Visa", "American Express", "MasterCard" … */
  brand: string;
  last4: string;
  exp_month: number;
  exp_year: number;
}

export interface CardSource {
  id: string;
  isDefault: boolean;
  card: Card;
}

/** A card as screens hand it on. */
export interface CardRecord extends Card {
  sourceId: string;
}

export interface Subscription {
  id: string;
  tag: SubscriptionTag;
  /** Cents, like every amount. */
  amount: number;
  next_billing_amount: number;
  currency: string;
  interval: PaymentsInterval;
  interval_count: number;
  cancel_at_period_end: boolean;
  /** Seconds since 1970. */
  current_period_start: number;
  current_period_end: number;
  /** Id of the card that pays; the member's default card when absent. */
  default_payment_method?: string;
}

export interface Recurring {
  interval: PaymentsInterval;
  intervalCount: number;
}

export interface CatalogPrice {
  /** A `CatalogItem`, or another. */
  type: string;
  currency: string;
  amount: number;
  recurring?: Recurring;
}

/** An entry of the catalogue, such as the usual medication. */
export interface CatalogEntry {
  name: string;
  price: OfferPrice;
}

/** The member at the card processor. */
export interface Customer {
  activeEmployerPlan?: { employerName: string; expiresAt?: string };
  defaultPaymentMethod?: string;
  metadata?: Record<string, unknown>;
}

/** Texts that the payments service has put together for an offer. */
export interface OfferContent {
  title?: string;
  symbolText?: string;
  pricePerIntervalText?: string;
  strikeThroughPrice?: string;
  intervalText?: string;
  descriptionItems?: string[];
  promoText?: string;
  notInsuranceText?: string;
  termsLinkText?: string;
  termsLongText?: string;
  minTimeSubscriptionText?: string;
  checkoutSummaryText?: string;
  totalSubtitle?: string;
  checkoutTitle?: string;
  cartSubtitleDisclaimer?: string;
  estimatedAmountWithoutPayment?: string;
  costInfoPaymentWithoutInsurance?: string;
}

export interface OfferItem {
  _id: string;
  contentKey?: string;
  currency: string;
  priceCents: number;
  interval?: PaymentsInterval;
  intervalCount?: number;
  prePayPriceCents?: number;
  prePayIntervalCount?: number;
  trialPeriodDays?: number;
  resolvedContent: OfferContent;
}

export interface OfferPrice {
  id: string;
  type: 'one_time' | 'recurring' | 'sdk_payment';
  currency: string;
  amount: number;
  recurring?: Recurring;
  metadata?: { customCartTitle?: string };
}

/** An offer of the paywall. */
export interface PaywallOffer {
  key: string;
  title?: string;
  pricePerIntervalText?: string;
  price: OfferPrice;
  prePayPrice?: { amount: number; recurring?: Recurring };
  resolvedContent: OfferContent;
}

export interface Paywall {
  items: PaywallOffer[];
  resolvedContent: {
    title?: string;
    subtitle?: string;
    footNote?: string;
    cartTitle?: string;
    cartSubtitle?: string;
    checkoutTitle?: string;
    checkoutFootNote?: string;
    bottomCartText?: string;
    authorizedAndActualText?: string;
    addPaymentMethodWithoutInsurance?: string;
  };
}

/** Texts that the payments service has put together for a checkout. */
export type CheckoutContent = OfferContent & Paywall['resolvedContent'];

export interface CartItem {
  /** An invoice. */
  id: string;
  price?: OfferPrice;
  quantity?: number;
  amount: number;
  resolvedContent: CheckoutContent;
  prePayPrice?: { amount: number; recurring?: Recurring };
}

export interface PaymentStatusRequest {
  chatId?: string;
  zelkMemberId?: string;
  chatType?: string;
  visitSubType?: string;
  checkTypes?: string[];
}

export interface PaymentStatus {
  requiresPayment: boolean;
  /** "unknown" asks for another try. */
  insuranceStatus?: InsuranceStatus;
  eligibilityPrice?: { cost: number; requestedCost: number };
  window?: string;
  insuranceWithoutPayment?: boolean;
  originalPrice?: CartItem;
  cart?: { items: CartItem[] };
}

export interface Invoice {
  id: string;
  status?: Status;
  items: Array<{ price: OfferPrice; quantity?: number }>;
  subtotal: number;
  total: number;
  /** `error` says why a code was refused. */
  discount?: { error?: string; amount?: number };
}

export interface Order {
  id: string;
  currency: string;
  amount: number;
  skuId?: string;
  promotionCode?: string;
  status: 'created' | 'paid';
}

/** An insurance on file. An empty reply means that there is none. */
export interface Insurance {
  status?: InsuranceStatus;
  insuranceCardFrontURL?: string;
  insuranceCardBackURL?: string;
  /** The insurer's alias. */
  payerName?: string;
  memberId?: string;
  payer?: { configuration?: { participating?: boolean } };
}

/** Photos go by their upload's id; null clears a field. */
export interface InsuranceChanges {
  payerName?: string | null;
  memberId?: string | null;
  insuranceCardFront?: string | null;
  insuranceCardBack?: string | null;
}

export interface Payer {
  id: string;
  displayName: string;
  alias: string;
}

export interface Voucher {
  /** Anything but 0 makes it a coupon. */
  discountPercent?: number;
  expiresAt?: string;
  employerName?: string;
}
