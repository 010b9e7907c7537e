import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { CheckoutStep, DeliveryPreference } from '#/utils/src/payments/payment-tracks';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

/** The checkout's handlers. */
export interface ShippingAddressProps {
  onDone?: (step: CheckoutStep, collected: { deliveryPreference: DeliveryPreference }) => void;
  onCancel?: (step: CheckoutStep) => void;
}

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.ShippingAddress]: ShippingAddressProps;
  }
}

const ShippingAddress = lazyScreen(async () => (await import('./shipping-address')).ShippingAddress);

export const shippingScreens: ScreenRegistration[] = [
  // A swipe back would pass by the checkout, which waits for an answer.
  { name: Routes.ShippingAddress, component: ShippingAddress, options: { gestureEnabled: false } },
];
