import { Routes } from '#/services/src/routes';
import type { AppScreen } from './app-screen';
import { lazyScreen } from './lazy-screen';

const UnifiedLoginScreen = lazyScreen(
  async () => (await import('./web-login/unified-login-screen')).UnifiedLoginScreen,
);
const SSOLogoutScreen = lazyScreen(async () => (await import('./web-login/sso-logout-screen')).SSOLogoutScreen);

/** How a person gets into the app, and out of it. */
export const loginScreens: AppScreen[] = [
  { name: Routes.UnifiedLogin, component: UnifiedLoginScreen },
  { name: Routes.SSOLogout, component: SSOLogoutScreen },
];
