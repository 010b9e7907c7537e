import type { ChatStartRecord } from '#/wire/src/chat';

/** Implemented in `app/src/payments/payment-requests`. */
export interface PaymentSideEffect {
  /** Settles when the payment is over; rejects when it failed. */
  onPaymentRequest(chatId: string, start: ChatStartRecord, products: unknown, userId: string): Promise<unknown>;
}
