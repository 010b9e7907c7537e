import { getCardBrandIconName, getPaymentMethodDescription } from '#/payments/src/card-names';
import type { Payment } from '#/services/src/contracts/payment';
import { editPaymentMethod, getPaymentMethod } from './payment-method';

/** The member's card, for the packages below the app. */
export const paymentBridge: Payment = {
  getPaymentMethod: () => getPaymentMethod(),
  editPaymentMethod,
  getPaymentMethodDescription,
  getCardBrandIconName,
};
