import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { LandingPageHandlerImp } from './landing-page-model';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.LandingPage]: { model: LandingPageHandlerImp };
    [Routes.SuccessScreen]: {
      /** The resolved content entry of a list section. */
      data: Record<string, unknown>;
      /** Runs in place of closing, and decides where the member goes. */
      onCancel?: (close: () => void) => void;
    };
  }
}

const LandingPage = lazyScreen(async () => (await import('./landing-page')).LandingPage);
const SuccessScreen = lazyScreen(async () => (await import('./success-screen')).SuccessScreen);

export const landingPageScreens: ScreenRegistration[] = [
  { name: Routes.LandingPage, component: LandingPage },
  { name: Routes.SuccessScreen, component: SuccessScreen },
];
