/*
 * Describes a course of medication from the offer, through the checkout, to the plan that runs
 * afterwards. `TreatmentOptions` holds what can be chosen, `NewTreatmentPlan` carries the choice,
 * and `TreatmentPlan` with `TreatmentPlanInfo` tells how the plan stands. Prices and order lines
 * share their building blocks, so a change to `TreatmentPrice` or `MedicationData` reaches the
 * offer, the summary and the order alike. Only the constant objects exist at run time; the imports
 * are types and vanish when compiled.
 */
import type { Card, PaymentsInterval, SubscriptionStatus } from './payments';
import type { PostalAddress } from './users';

/** Treatments as paths and queries name them. */
export const TreatmentType = {
  ERECTILE_DYSFUNCTION: 'erectile-dysfunction',
  BIRTH_CONTROL: 'birth-control',
  BEHAVIORAL_HEALTH: 'behavioral-health',
} as const;
/**
 * Shares its name with the object above, which TypeScript allows because values and types live in
 * separate namespaces. One import therefore gives both the constants and the union of their texts.
 */
export type TreatmentType = (typeof TreatmentType)[keyof typeof TreatmentType];

/** The same treatments as bodies name them. */
export const TreatmentTypeBody = {
  ERECTILE_DYSFUNCTION: 'ed',
  BIRTH_CONTROL: 'bc',
} as const;
/**
 * There is no counterpart to `BEHAVIORAL_HEALTH`, so looking up a body name by the keys of
 * `TreatmentType` must allow for undefined.
 */
export type TreatmentTypeBody = (typeof TreatmentTypeBody)[keyof typeof TreatmentTypeBody];

export const TreatmentPlanStatus = {
  CREATED: 'created',
  PENDING: 'pending',
  APPROVED: 'approved',
  REJECTED: 'rejected',
  ACTIVE: 'active',
  PAUSED: 'paused',
  CANCELED: 'canceled',
  RETIRED: 'retired',
  EXPIRED: 'expired',
} as const;
export type TreatmentPlanStatus = (typeof TreatmentPlanStatus)[keyof typeof TreatmentPlanStatus];

export const FrequencyType = {
  DAILY: 'daily',
  AS_NEEDED: 'as_needed',
} as const;
export type FrequencyType = (typeof FrequencyType)[keyof typeof FrequencyType];

export const SummaryItemType = {
  MEDICATION: 'medication',
  SHIPPING: 'shipping',
  MEMBERSHIP: 'membership',
  DISCOUNT: 'discount',
} as const;
export type SummaryItemType = (typeof SummaryItemType)[keyof typeof SummaryItemType];

export const TreatmentActionRequiredTypeResponse = {
  ENABLE_ASSESSMENT: 'enable_assessment',
  MEDICAL_CONFIRMATION_REQUIRED: 'medical_confirmation_required',
  REASSESSMENT_REQUIRED: 'reassessment_required',
} as const;
export type TreatmentActionRequiredTypeResponse =
  (typeof TreatmentActionRequiredTypeResponse)[keyof typeof TreatmentActionRequiredTypeResponse];

export const TreatmentPlanPaymentStatusResponse = {
  SUCCESS: 'success',
  FAILURE: 'failure',
} as const;
export type TreatmentPlanPaymentStatusResponse =
  (typeof TreatmentPlanPaymentStatusResponse)[keyof typeof TreatmentPlanPaymentStatusResponse];

export const TreatmentPlanPaymentReasonResponse = {
  METHOD_EXPIRED: 'method_expired',
  FAILED: 'failed',
  INSUFFICIENT_FUNDS: 'insufficient_funds',
} as const;
export type TreatmentPlanPaymentReasonResponse =
  (typeof TreatmentPlanPaymentReasonResponse)[keyof typeof TreatmentPlanPaymentReasonResponse];

export const ShippingStatusResponse = {
  PROCESSING: 'processing',
  PREPARING: 'preparing',
  SHIPPED: 'shipped',
  DELIVERED: 'delivered',
} as const;
export type ShippingStatusResponse = (typeof ShippingStatusResponse)[keyof typeof ShippingStatusResponse];

export interface TreatmentPlan {
  id: string;
  case_id: string;
  status: TreatmentPlanStatus;
  /**
   * In the short form: a plan holds 'ed', which never equals the path form 'erectile-dysfunction'.
   * Translate before comparing or building a path.
   */
  treatment_type: TreatmentTypeBody;
  /** The service leaves out the "d". */
  create_at: string;
  expires_at: string;
  action_required?: { type: TreatmentActionRequiredTypeResponse };
  /**
   * `reason` may be absent even when `status` is 'failure', so a message about a failed payment
   * needs a general wording too.
   */
  payment_info?: { status: TreatmentPlanPaymentStatusResponse; reason?: TreatmentPlanPaymentReasonResponse };
  mail_order?: boolean;
}

export interface TreatmentPrice {
  id: string;
  /** Cents. */
  amount: number;
  currency: string;
  /**
   * The period is the interval taken `interval_count` times: a monthly interval with a count of 3
   * is charged once a quarter. Showing the interval alone would misstate the price.
   */
  recurring: { interval: PaymentsInterval; interval_count: number };
  /** Id of the coupon that goes with the price. */
  metadata?: { coupon?: string };
}

export interface MedicationData {
  id: string;
  name: string;
  description: string;
  instructions: string;
  strength: string;
  unit: string;
  recommended?: boolean;
  original_amount?: number;
  available_quantities: number[];
  /**
   * The type doesn't bind it to `available_quantities`, so a picker should cope with a default
   * that isn't in the list.
   */
  default_quantity: number;
  frequency: FrequencyType;
}

export interface TreatmentCoupon {
  id: string;
  type: 'percent';
  /**
   * A percentage of the price, whereas `amount` in a summary's `discounts` is a sum with its own
   * currency.
   */
  discount: number;
  name: string;
}

export interface TreatmentOptions {
  medications: Array<{ medication_data: MedicationData; prices: TreatmentPrice[] }>;
  shipping: { options: TreatmentPrice[]; allow_quarterly: boolean };
  coupons: TreatmentCoupon[];
  additional_items: TreatmentPrice[];
}

export interface SummaryItem {
  type: SummaryItemType;
  /**
   * Partial because a line may be for shipping or membership, which has no medication; even `name`
   * has to be checked.
   */
  data?: Partial<MedicationData>;
  quantity: number;
  amount: number;
  currency: string;
  /**
   * Taken from `TreatmentPrice` by index, so the two can't drift apart.
   */
  recurring?: TreatmentPrice['recurring'];
}

export interface TreatmentOrderSummary {
  /** At least one. */
  items: SummaryItem[];
  discounts: Array<{ name: string; amount: number; currency: string }>;
  total: number;
  payment_method?: { card: Pick<Card, 'brand' | 'last4'> };
  shipping_address?: { address: PostalAddress };
  estimated_shipping_date?: string;
}

/**
 * Unlike the summary it has no total, discounts or payment method, but it adds where the parcel
 * is.
 */
export interface TreatmentOrder {
  items: SummaryItem[];
  shipping_address?: { address: PostalAddress };
  estimated_shipping_date?: string;
  shipping_status?: ShippingStatusResponse;
}

/**
 * Every field is optional, so an empty object is valid and each part of a screen needs its own
 * check.
 */
export interface TreatmentPlanInfo {
  medication_data?: Pick<MedicationData, 'name' | 'description' | 'instructions' | 'strength' | 'unit'>;
  order_preview?: TreatmentOrderSummary;
  /** A content key. */
  info?: string;
  subscription_status?: SubscriptionStatus;
  subscription_cancel_at_period_end?: boolean;
  /** ISO text. */
  subscription_current_period_end?: string;
  allow_cancel?: boolean;
  /** Only false forbids it. */
  allow_resume?: boolean;
}

export interface PricedItem {
  /**
   * A text, unlike the numeric `amount` of a price, so don't add it up.
   */
  price: string;
  quantity: number;
}

/**
 * Written in camel case although the plan is read in snake case: `treatmentType` goes out,
 * `treatment_type` comes back. Both lists of items and `coupons` are required, so send an empty
 * array where nothing was chosen.
 */
export interface NewTreatmentPlan {
  drelmpyCaseId: string;
  medications: PricedItem[];
  shipping: PricedItem;
  /** Id of an address. */
  shippingAddress: string;
  /** Id of a card source. */
  paymentMethod: string;
  treatmentType: TreatmentTypeBody;
  additionalSubscriptionItems: PricedItem[];
  coupons: string[];
}

/**
 * Holds just the fields to change: `{ status: 'paused' }` names neither card nor address. The type
 * admits any status, 'expired' included, so the caller has to pick one that makes sense.
 */
export interface TreatmentPlanChanges {
  paymentMethod?: string;
  shippingAddress?: string;
  status?: TreatmentPlanStatus;
}
