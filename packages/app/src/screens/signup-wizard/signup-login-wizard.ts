import { createStackNavigator } from '#/navigation/src/create-stack-navigator';
import type { EmailConfirmationParams, PhonePromptParams } from '#/services/src/contracts/login';
import { type Routes, SignupLoginRoutes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { CodePromptParams } from './code-prompt';
import type { EmailPasswordPromptParams } from './email-password-prompt';
import type { EmailPromptParams } from './email-prompt';
import type { ResetPasswordPromptParams } from './reset-password-prompt';

declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.SignupLoginWizard]: Partial<PhonePromptParams>;
    [SignupLoginRoutes.PHONE_PROMPT]: PhonePromptParams;
    [SignupLoginRoutes.CODE_PROMPT]: CodePromptParams;
    [SignupLoginRoutes.EMAIL_PROMPT]: EmailPromptParams;
    [SignupLoginRoutes.EMAIL_PASSWORD]: EmailPasswordPromptParams;
    [SignupLoginRoutes.RESET_PASSWORD]: ResetPasswordPromptParams;
    [SignupLoginRoutes.EMAIL_CONFIRMATION]: EmailConfirmationParams;
  }
}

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
