import { Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import { configureWelcomeChatContext } from '../services/onboarding/welcome-chat';
import type { AppScreen } from './app-screen';
import { SignupLoginWizard } from './signup-wizard/signup-login-wizard';

const WelcomePage = lazyScreen(async () => (await import('./welcome/welcome-page')).WelcomePage);
const UnifiedLoginScreen = lazyScreen(
  async () => (await import('./web-login/unified-login-screen')).UnifiedLoginScreen,
);
const SSOLogoutScreen = lazyScreen(async () => (await import('./web-login/sso-logout-screen')).SSOLogoutScreen);
const MissingDetailsScreen = lazyScreen(
  async () => (await import('./missing-details/missing-details-screen')).MissingDetailsScreen,
);
const NonDisclaimerTrans = lazyScreen(
  async () => (await import('./non-disclaimer-transition')).NonDisclaimerTransition,
);
const PellorTOS = lazyScreen(async () => (await import('./pellor/pellor-tos')).PellorTOS);
const PellorLogin = lazyScreen(async () => (await import('./pellor/pellor-login')).PellorLogin);

/** How a person gets into the app, and out of it. */
export const loginScreens: AppScreen[] = [
  { name: Routes.Welcome, component: WelcomePage },
  { name: Routes.SignupLoginWizard, component: SignupLoginWizard },
  { name: Routes.UnifiedLogin, component: UnifiedLoginScreen },
  { name: Routes.SSOLogout, component: SSOLogoutScreen },
  { name: Routes.WelcomeChat, component: MissingDetailsScreen, metadata: { context: configureWelcomeChatContext } },
  { name: Routes.NonDisclaimerTransition, component: NonDisclaimerTrans },
  { name: Routes.PellorTOS, component: PellorTOS },
  { name: Routes.PellorLogin, component: PellorLogin },
];
