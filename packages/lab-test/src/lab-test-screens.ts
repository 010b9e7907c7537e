import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { Progress } from './plan-status';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    /** Before the tests are bought there is no progress to show. */
    [Routes.LabTestPlan]: { progress?: Progress } | undefined;
    [Routes.IpcOfferScreen]: undefined;
    [Routes.IpcTreatmentScreen]: undefined;
  }
}

const LabTestPlan = lazyScreen(async () => (await import('./lab-test-plan-screen')).LabTestPlan);
const OfferScreen = lazyScreen(async () => (await import('./offer-screen')).OfferScreen);
const TreatmentCheckout = lazyScreen(async () => (await import('./lab-test-checkout')).TreatmentCheckout);

/** The way to a lab test that the member buys without a visit. Nothing in the app leads to it yet. */
export const labTestScreens: ScreenRegistration[] = [
  { name: Routes.LabTestPlan, component: LabTestPlan },
  { name: Routes.IpcOfferScreen, component: OfferScreen },
  { name: Routes.IpcTreatmentScreen, component: TreatmentCheckout },
];
