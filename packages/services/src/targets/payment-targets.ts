/*
 * Names the payment events, from choosing a method to the outcome.
 */
import { lowerCaseValues } from '../lower-case-values';

/** What `trackPaymentEvent` takes. */
export const PaymentTargets = lowerCaseValues([
  'ATTEMPT_FAIL',
  'ATTEMPT_SUCCESS',
  'PROMOCODE_APPLY_FAILURE',
  'PROMOCODE_APPLY_SUCCESS',
  'PROMOCODE_INVALID',
  'PROMOCODE_VALID',
  'SELECT_METHOD',
  'VALIDATE_PROMOCODE',
]);

/**
 * Validity and application of a promo code are separate members: 'promocode_valid',
 * 'promocode_apply_success'.
 */
export type PaymentTarget = (typeof PaymentTargets)[keyof typeof PaymentTargets];
