import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    /** With `askAQuestionFlow`, closing leads to the home tab. */
    [Routes.CommonCare]: { askAQuestionFlow?: boolean };
  }
}

const CommonCareScreen = lazyScreen(async () => (await import('./common-care-screen')).CommonCareScreen);

export const commonCareScreens: ScreenRegistration[] = [{ name: Routes.CommonCare, component: CommonCareScreen }];
