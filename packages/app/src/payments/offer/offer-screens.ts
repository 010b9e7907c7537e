import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { CardRecord, OfferItem } from '#/wire/src/payments';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

export interface Product {
  _id: string;
}

export interface Offer {
  _id: string;
  name?: string;
  items?: OfferItem[];
  /** The item that is chosen at first. */
  defaultItemId?: string;
  resolvedContent: { title?: string };
}

export interface OfferScreenProps {
  metadata: {
    product: Product;
    offer: Offer;
    /** The case that a code is applied for. */
    caseId?: string;
  };
  onDone?: () => void;
  onCancel?: () => void;
}

export interface OfferCheckoutProps {
  product: Product;
  checkoutItem: OfferItem;
  /** Without one the member's own card is shown. */
  defaultPaymentMethod?: CardRecord;
  /** The item is bought. */
  onDone?: () => void;
  onCancel?: () => void;
  /** The screen closes once the item is bought. */
  shouldNavigateBack?: boolean;
}

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.Offer]: OfferScreenProps;
    [Routes.Checkout]: OfferCheckoutProps;
  }
}

const OfferScreen = lazyScreen(async () => (await import('./offer-screen')).OfferScreen);
const CheckoutScreen = lazyScreen(async () => (await import('./offer-checkout')).OfferCheckoutScreen);

const options = { gestureEnabled: false };

export const offerScreens: ScreenRegistration[] = [
  { name: Routes.Offer, component: OfferScreen, options },
  { name: Routes.Checkout, component: CheckoutScreen, options },
];
