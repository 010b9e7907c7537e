import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { InsurancePhotoScreenModelDefaultImplementation } from './insurance-photo-screen-model';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.InsurancePhoto]: { model: InsurancePhotoScreenModelDefaultImplementation };
  }
}

const InsurancePhoto = lazyScreen(async () => (await import('./insurance-photo-screen')).InsuranceCheckoutScreen);

export const insuranceScreens: ScreenRegistration[] = [
  // A swipe back would pass by the model, which has to tell the checkout.
  { name: Routes.InsurancePhoto, component: InsurancePhoto, options: { gestureEnabled: false } },
];
