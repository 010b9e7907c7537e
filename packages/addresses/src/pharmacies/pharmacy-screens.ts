import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { Pharmacy } from '#/wire/src/pharmacies';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { PharmacyFlow } from './pharmacy-flow';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.PharmacyPicker]: PharmacyFlow;
    [Routes.PharmacySearch]: PharmacyFlow;
    [Routes.PharmacyInfo]: PharmacyFlow & { pharmacy: Pharmacy };
    [Routes.PharmacyPrescribeDetails]: Partial<PharmacyFlow> & { pharmacy: Pharmacy; fromSettingsScreen?: boolean };
  }
}

const PharmacyPicker = lazyScreen(async () => (await import('./pharmacy-picker')).PharmacyPicker);
const PharmacySearch = lazyScreen(async () => (await import('./pharmacy-search')).PharmacySearch);
const PharmacyInfo = lazyScreen(async () => (await import('./pharmacy-info')).PharmacyInfo);
const PharmacyPrescribeDetails = lazyScreen(
  async () => (await import('./pharmacy-prescribe-details')).PharmacyPrescribeDetails,
);

export const pharmacyScreens: ScreenRegistration[] = [
  { name: Routes.PharmacyPicker, component: PharmacyPicker },
  { name: Routes.PharmacySearch, component: PharmacySearch },
  { name: Routes.PharmacyInfo, component: PharmacyInfo },
  { name: Routes.PharmacyPrescribeDetails, component: PharmacyPrescribeDetails },
];
