import type { Card } from '#/wire/src/payments';

/** Implemented in `app/src/payments/payment-bridge`. */
export interface Payment {
  getPaymentMethod(): Promise<Card | undefined>;
  /** The default card when it is valid. */
  editPaymentMethod(): Promise<Card | null>;
  getPaymentMethodDescription(card: Card | undefined): string;
  getCardBrandIconName(card: Card | undefined): string;
}
