import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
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
const metadata = { replaceTrack: offerReplaceTrack };

export const offerScreens: ScreenRegistration[] = [
  { name: Routes.Offer, component: OfferScreen, options, metadata },
  { name: Routes.Checkout, component: CheckoutScreen, options },
];

type OfferView = Partial<Pick<OfferScreenProps, 'metadata'>> & { currentScreen: string; prevScreen: string };

/** The view of an offer is reported with what was offered. */
function offerReplaceTrack({ metadata, currentScreen, prevScreen }: OfferView): void {
  const offer = metadata && { ...metadata.offer, items: metadata.offer.items?.map(({ _id }) => _id) };
  const view = { offer, currentScreen, prevScreen };
  void Container.getInstance(Ids.Analytics).trackScreenView(ScreenViewTargets.OFFER, view);
}
