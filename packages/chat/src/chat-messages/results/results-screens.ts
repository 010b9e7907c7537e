/*
 * Registers the report's screen under its route and loads its code through a dynamic import.
 */
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { IrrParams } from './irr-screen/irr-params';

/**
 * Merged into the shared interface, so that the route's parameters are type-checked.
 */
declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.IRR]: IrrParams;
  }
}

const IRRScreen = lazyScreen(async () => (await import('./irr-screen/irr-screen')).IRRScreen);

export const resultsScreens: ScreenRegistration[] = [{ name: Routes.IRR, component: IRRScreen }];
