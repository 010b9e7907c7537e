/** Implemented in `app/src/payments/payment-requests`. */
export interface PaymentHandlerProvider {
  /** Resolves when the products are paid; rejects when the payment failed or was abandoned. */
  /** `memberId` is the chat's patient. */
  onPaymentRequest(
    chatId: string,
    products: { id: string }[],
    chatType: string,
    userId: string,
    memberId?: string,
  ): Promise<unknown>;
}
