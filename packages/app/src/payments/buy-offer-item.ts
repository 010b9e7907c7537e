import { api } from '#/drelmpy-http-api-client/src/api';
import { PaymentAttempts } from '#/payments/src/checkout/payment-attempts';
import { resetAtLogout } from '#/utils/src/async/session-scope';

/** They outlast the screens: whoever leaves a checkout without an answer and opens it again must not pay again. */
const attempts = new PaymentAttempts();

resetAtLogout(() => attempts.forget());

/**
 * Charges the member's default card. After a purchase without an answer `isBought` tells whether it was made, and if it
 * can't, the same key is sent again.
 */
export async function buyOfferItem(
  itemId: string,
  productId: string,
  isBought = async (): Promise<boolean> => false,
): Promise<void> {
  if (attempts.areUnclear && (await isBought())) return forgetPurchases();
  await attempts.pay({ itemId, productId }, (key) => api.purchaseProductByOfferItemId(itemId, productId, key, true));
}

/** The service lists what was paid, so that the next purchase is a new one. */
export function forgetPurchases(): void {
  attempts.forget();
}
