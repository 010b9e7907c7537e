/*
 * Lists the screens around login and logout and types the parameters of their routes. Most
 * components come from imports that run on demand, while the signup wizard is imported directly
 * and so loads together with the list. The loader can call `prepareWelcome` ahead of time; it
 * preloads the same `WelcomePage` object that the list registers, so the work done early serves
 * the screen that is shown later.
 */
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import { askForRequiredUpdate } from '../utils/binary-sync/check-required-update-status';
import type { PellorLoginParams } from './pellor/pellor-login';
import type { PellorTOSParams } from './pellor/pellor-tos';
import { SignupLoginWizard } from './signup-wizard/signup-login-wizard';
import type { WebLoginParams } from './web-login/use-token-address';

/**
 * Merges these routes into the shared `RouteParams` interface, so each feature types its own
 * routes. A route marked `undefined` takes no parameters.
 */
declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.Welcome]: undefined;
    [Routes.UnifiedLogin]: WebLoginParams;
    [Routes.SSOLogout]: WebLoginParams;
    [Routes.NonDisclaimerTransition]: undefined;
    [Routes.PellorTOS]: PellorTOSParams;
    [Routes.PellorLogin]: PellorLoginParams;
  }
}

const WelcomePage = lazyScreen(async () => (await import('./welcome/welcome-page')).WelcomePage);
const UnifiedLoginScreen = lazyScreen(
  async () => (await import('./web-login/unified-login-screen')).UnifiedLoginScreen,
);
const SSOLogoutScreen = lazyScreen(async () => (await import('./web-login/sso-logout-screen')).SSOLogoutScreen);
const NonDisclaimerTrans = lazyScreen(
  async () => (await import('./non-disclaimer-transition')).NonDisclaimerTransition,
);
const PellorTOS = lazyScreen(async () => (await import('./pellor/pellor-tos')).PellorTOS);
const PellorLogin = lazyScreen(async () => (await import('./pellor/pellor-login')).PellorLogin);

/** For the loader, when the welcome screen comes next. */
export function prepareWelcome(): void {
  // The screen itself tells of a failure, once it is shown.
  WelcomePage.preload().catch(() => undefined);
  // Isn't held up by the preload above, which nobody waits for: the check for a required update
  // starts even if the screen's module is slow or fails to load.
  askForRequiredUpdate();
}

/** How a person gets into the app, and out of it. */
export const loginScreens: ScreenRegistration[] = [
  { name: Routes.Welcome, component: WelcomePage },
  { name: Routes.SignupLoginWizard, component: SignupLoginWizard },
  { name: Routes.UnifiedLogin, component: UnifiedLoginScreen },
  { name: Routes.SSOLogout, component: SSOLogoutScreen },
  { name: Routes.NonDisclaimerTransition, component: NonDisclaimerTrans },
  { name: Routes.PellorTOS, component: PellorTOS },
  { name: Routes.PellorLogin, component: PellorLogin },
];
