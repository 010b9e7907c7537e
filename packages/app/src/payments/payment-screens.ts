import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { TreatmentCheckoutParams } from './treatment-checkout';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.TreatmentCheckout]: TreatmentCheckoutParams;
  }
}

const TreatmentCheckout = lazyScreen(async () => (await import('./treatment-checkout')).TreatmentCheckoutScreen);

export const paymentScreens: ScreenRegistration[] = [{ name: Routes.TreatmentCheckout, component: TreatmentCheckout }];
