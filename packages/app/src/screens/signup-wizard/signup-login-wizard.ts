import { createStackNavigator } from '#/navigation/src/create-stack-navigator';
import { SignupLoginRoutes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

/** Signing up and logging in inside the app, without the web page. */
export const SignupLoginWizard = createStackNavigator({
  [SignupLoginRoutes.PHONE_PROMPT]: {
    screen: lazyScreen(async () => (await import('./phone-prompt')).PhonePrompt),
  },
  [SignupLoginRoutes.CODE_PROMPT]: {
    screen: lazyScreen(async () => (await import('./code-prompt')).CodePrompt),
  },
  [SignupLoginRoutes.EMAIL_PROMPT]: {
    screen: lazyScreen(async () => (await import('./email-prompt')).EmailPrompt),
  },
  [SignupLoginRoutes.EMAIL_PASSWORD]: {
    screen: lazyScreen(async () => (await import('./email-password-prompt')).EmailPasswordPrompt),
  },
  [SignupLoginRoutes.RESET_PASSWORD]: {
    screen: lazyScreen(async () => (await import('./reset-password-prompt')).ResetPasswordPrompt),
  },
  [SignupLoginRoutes.EMAIL_CONFIRMATION]: {
    screen: lazyScreen(async () => (await import('./email-confirmation')).EmailConfirmation),
  },
});
