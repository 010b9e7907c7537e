import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { CartParams } from './checkout/cart-screen';
import type { CheckoutRequest } from './checkout/checkout-controller';
import type { CheckoutParams } from './checkout/checkout-screen';
import type { PaywallParams } from './checkout/paywall-screen';
import type { PaymentMethodsParams } from './payment-methods/payment-methods-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.Payment]: CheckoutRequest;
    [Routes.PaymentUnderWay]: undefined;
    [Routes.PaymentsPaywall]: PaywallParams;
    [Routes.PaymentsCart]: CartParams;
    [Routes.PaymentsCheckout]: CheckoutParams;
    [Routes.PaymentMethods]: PaymentMethodsParams;
  }
}

const Payment = lazyScreen(async () => (await import('./checkout/payment-route')).PaymentScreen);
const UnderWay = lazyScreen(async () => (await import('./charging/payment-under-way-screen')).PaymentUnderWayScreen);
const Paywall = lazyScreen(async () => (await import('./checkout/paywall-screen')).PaywallScreen);
const Cart = lazyScreen(async () => (await import('./checkout/cart-screen')).CartScreen);
const Checkout = lazyScreen(async () => (await import('./checkout/checkout-screen')).CheckoutScreen);
const PaymentMethods = lazyScreen(
  async () => (await import('./payment-methods/payment-methods-screen')).PaymentMethodsScreen,
);

/** A swipe back would leave a step without telling its model, in the middle of a payment for instance. */
const options = { gestureEnabled: false };

export const paymentsScreens: ScreenRegistration[] = [
  { name: Routes.Payment, component: Payment, options },
  { name: Routes.PaymentUnderWay, component: UnderWay, options: { ...options, animation: 'fade' } },
  { name: Routes.PaymentsPaywall, component: Paywall, options },
  { name: Routes.PaymentsCart, component: Cart, options },
  { name: Routes.PaymentsCheckout, component: Checkout, options },
  { name: Routes.PaymentMethods, component: PaymentMethods, options },
];
