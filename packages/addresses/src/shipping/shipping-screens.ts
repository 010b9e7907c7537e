import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import type { CheckoutStep, DeliveryPreference } from '#/payments/src/payment-tracks';
import { Routes } from '#/services/src/routes';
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
