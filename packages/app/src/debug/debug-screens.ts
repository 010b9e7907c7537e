/*
 * Registers the debug routes, types them as taking no params, and loads each screen's module by
 * dynamic import.
 */
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

/**
 * Merges into the shared route types, so NavService.navigate(Routes.GeoConfig) needs no second
 * argument.
 */
declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.DebugInformation]: undefined;
    [Routes.GeoConfig]: undefined;
    [Routes.PhoneValidation]: undefined;
  }
}

/**
 * The screens are named exports, so the component is picked out of the module once the import has
 * resolved.
 */
const DebugInformation = lazyScreen(async () => (await import('./debug-information')).DebugInformation);
const GeoConfigDebug = lazyScreen(async () => (await import('./geo-config-debug')).GeoConfigDebug);
const PhoneValidationDebug = lazyScreen(async () => (await import('./phone-validation-debug')).PhoneValidationDebug);

/** For employees. Their texts are English and stand in the code. */
export const debugScreens: ScreenRegistration[] = [
  { name: Routes.DebugInformation, component: DebugInformation },
  { name: Routes.GeoConfig, component: GeoConfigDebug },
  { name: Routes.PhoneValidation, component: PhoneValidationDebug },
];
