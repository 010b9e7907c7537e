import type { PaymentHandlerProvider } from '#/services/src/contracts/payment-handler-provider';
import type { PaymentSideEffect } from '#/services/src/contracts/payment-side-effect';

/** The app has no checkout yet: whoever asks for a payment is told that it failed, and why. */
export const noCheckout: PaymentHandlerProvider & PaymentSideEffect = {
  onPaymentRequest: () => Promise.reject(new Error('This version of the app can not take payments')),
};
