import { getCardBrandIconName, getPaymentMethodDescription } from '#/payments/src/card-names';
import { editPaymentMethod, getPaymentMethod } from '#/payments/src/payment-methods/payment-method';
import type { Payment } from '#/services/src/contracts/payment';

/** The member's card, for the packages below the app. */
export const paymentBridge: Payment = {
  getPaymentMethod: () => getPaymentMethod(),
  editPaymentMethod,
  getPaymentMethodDescription,
  getCardBrandIconName,
};
