import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { PrescriptionInfo, RenewalChoice } from '#/wire/src/prescriptions';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { PrescriptionOrder } from './checkout/prescription-checkout-model';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.GetPrescriptionScreen]: undefined;
    /** The line for a member who has paid for nothing yet. */
    [Routes.RenewPrescriptionLandingPage]: { oneTimeOfferItemString?: string };
    [Routes.PrescriptionCheckout]: PrescriptionOrder & {
      onDone: (choice: RenewalChoice) => void;
      onCancel: () => void;
    };
    [Routes.PrescriptionInfo]: { onDone: (info: PrescriptionInfo) => void; onCancel: () => void };
  }
}

const GetRxMenuScreen = lazyScreen(async () => (await import('./rx-menu-screen')).RxMenuScreen);
const RenewPrescriptionLandingPage = lazyScreen(
  async () => (await import('./renew-prescription-landing-page')).RenewPrescriptionLandingPage,
);
const PrescriptionInfoScreen = lazyScreen(
  async () => (await import('./prescription-info/prescription-info-screen')).PrescriptionInfoScreen,
);
const PrescriptionCheckoutScreen = lazyScreen(
  async () => (await import('./checkout/prescription-checkout-screen')).PrescriptionCheckoutScreen,
);

export const prescriptionScreens: ScreenRegistration[] = [
  { name: Routes.GetPrescriptionScreen, component: GetRxMenuScreen },
  { name: Routes.RenewPrescriptionLandingPage, component: RenewPrescriptionLandingPage },
  { name: Routes.PrescriptionInfo, component: PrescriptionInfoScreen },
  { name: Routes.PrescriptionCheckout, component: PrescriptionCheckoutScreen },
];
