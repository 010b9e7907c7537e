import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    /** Without a member's id it is the main member's. */
    [Routes.HealthProfile]: { memberId?: string };
  }
}

const HealthProfileView = lazyScreen(async () => (await import('./health-profile-view')).HealthProfileView);

export const healthProfileScreens: ScreenRegistration[] = [
  { name: Routes.HealthProfile, component: HealthProfileView },
];
