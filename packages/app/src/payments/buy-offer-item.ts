import { api } from '#/drelmpy-http-api-client/src/api';
import { PaymentAttempts } from '#/payments/src/checkout/payment-attempts';
import { resetAtLogout } from '#/utils/src/async/session-scope';

/** They outlast the screens and the app: whoever got no answer and opens the checkout again must not pay again. */
const attempts = new PaymentAttempts('purchases');

resetAtLogout(() => attempts.forgetAll());

/**
 * Charges the member's default card. After a purchase without an answer `isBought` tells whether it was made, and if it
 * can't, the same key is sent again.
 */
export async function buyOfferItem(
  itemId: string,
  productId: string,
  isBought = async (): Promise<boolean> => false,
): Promise<void> {
  await attempts.restore();
  if (attempts.areUnclear && (await isBought())) return forgetPurchase(itemId, productId);
  await attempts.pay({ itemId, productId }, (key) => api.purchaseProductByOfferItemId(itemId, productId, key, true));
}

/** The service lists it as paid, so that the next purchase of the same is a new one. */
export async function forgetPurchase(itemId: string, productId: string): Promise<void> {
  await attempts.restore();
  attempts.forget({ itemId, productId });
}
