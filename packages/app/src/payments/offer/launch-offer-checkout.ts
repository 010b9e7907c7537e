import { NavService } from '#/navigation/src/nav-service';
import { getPaymentMethod } from '#/payments/src/payment-methods/payment-method';
import { Routes } from '#/services/src/routes';
import type { OfferItem } from '#/wire/src/payments';
import type { Product } from './offer-screens';

interface OfferCheckoutLaunch {
  metadata: { product: Product; offerItem: OfferItem; skipPaymentMethod?: boolean };
  onDone?: () => void;
  onCancel?: () => void;
  showActivity?: () => void;
  hideActivity?: () => void;
}

/**
 * Nothing in the app calls it yet. Takes the member from an offer's item straight to its checkout. Whoever has no card is
 * asked for one first.
 */
export async function launchOfferCheckout({
  metadata: { product, offerItem, skipPaymentMethod = false },
  onDone,
  onCancel,
  showActivity,
  hideActivity,
}: OfferCheckoutLaunch): Promise<void> {
  showActivity?.();
  const defaultPaymentMethod = await getPaymentMethod(!skipPaymentMethod);
  hideActivity?.();
  if (!defaultPaymentMethod && !skipPaymentMethod) {
    onCancel?.();
    return;
  }
  const order = { product, checkoutItem: offerItem, defaultPaymentMethod };
  NavService.navigate(Routes.Checkout, { ...order, onDone, onCancel, shouldNavigateBack: true });
}
