import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { InfoCardData } from '#/wire/src/messages/info-card';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.DoctorProfile]: { data: InfoCardData };
  }
}

const InfoCardExtended = lazyScreen(async () => (await import('./info-card-extended')).InfoCardExtended);

export const infoCardScreens: ScreenRegistration[] = [{ name: Routes.DoctorProfile, component: InfoCardExtended }];
