import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { TamsicResultParams } from './tamsic-result-screen';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.CovidResult]: TamsicResultParams;
  }
}

const TamsicResultScreen = lazyScreen(async () => (await import('./tamsic-result-screen')).TamsicResultScreen);

export const tamsicScreens: ScreenRegistration[] = [{ name: Routes.CovidResult, component: TamsicResultScreen }];
