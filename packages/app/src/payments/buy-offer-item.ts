import { api } from '#/drelmpy-http-api-client/src/api';
import { PaymentAttempts } from '#/payments/src/checkout/payment-attempts';
import { resetAtLogout } from '#/utils/src/async/session-scope';

/** They outlast the screens: whoever leaves a checkout without an answer and opens it again must not pay again. */
const attempts = new PaymentAttempts();

resetAtLogout(() => attempts.forget());

/** Charges the member's default card. A purchase that may have been made already is only asked for again. */
export async function buyOfferItem(itemId: string, productId: string): Promise<void> {
  await attempts.pay({ itemId, productId }, (key) => api.purchaseProductByOfferItemId(itemId, productId, key, true));
}

/** The service lists what was paid, so that the next purchase is a new one. */
export function forgetPurchases(): void {
  attempts.forget();
}
