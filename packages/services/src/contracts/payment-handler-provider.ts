export interface PaymentHandlerProvider {
  /** Resolves when the products are paid; rejects when the payment failed or was abandoned. */
  onPaymentRequest(chatId: string, products: { id: string }[], chatType: string, userId: string): Promise<unknown>;
}
