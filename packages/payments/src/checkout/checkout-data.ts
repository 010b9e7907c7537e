import type { CheckoutStep, DeliveryPreference, ProductTypes } from '#/utils/src/payments/payment-tracks';
import type { CardRecord, CartItem, CheckoutContent, InsuranceStatus, PaywallOffer } from '#/wire/src/payments';

/** A price without insurance, and what it is expected to be with it. */
export interface EligibilityPrice {
  requestedCost: number;
  cost: number;
}

/** What a checkout has gathered on its way. */
export interface CheckoutData {
  flowName: string;
  chatId?: string;
  chatType?: string;
  visitSubType?: string;
  checkTypes?: string[];
  /** The caller's texts. */
  resolvedContent?: CheckoutContent;
  selectedPaywall?: PaywallOffer;
  deliveryPreference?: DeliveryPreference;
  purchase?: Purchase;
  defaultPaymentMethod?: CardRecord;
}

/**
 * What is about to be bought, with everything that the screens say of it. It is only ever replaced as a whole: a price or
 * an insurance that outlasted its choice would stand above the payment of another one. Amounts are whole cents.
 */
export interface Purchase {
  productType: ProductTypes;
  /** What the payment names: an invoice, or the price of something that recurs. */
  invoiceId: string;
  cartPreview: CartItem;
  cartTitle?: string;
  billedPeriod?: string;
  resolvedContent?: CheckoutContent;
  totalDueSubtitle?: string;
  /** Of the offer that is paid for; a cart of the backend's has none. */
  paymentKey?: string;
  /** Stands under the checkout's title. */
  subtitle?: string;

  total: number;
  prePayAmount?: number;
  discount?: number;
  promotionCode?: string;

  insuranceStatus?: InsuranceStatus;
  insuranceWithoutPayment?: boolean;
  eligibilityPrice?: EligibilityPrice;
}

/**
 * How a step's screen reports back: its own step, and what it adds to the checkout. The checkout then moves on or back;
 * the screen neither closes itself nor opens another.
 */
export type StepCallback = (step: CheckoutStep, data?: Partial<CheckoutData>) => void;

/** What every step's screen is opened with. */
export interface StepCallbacks {
  onConfirm: StepCallback;
  onCancel: StepCallback;
}
