import { NavService } from '#/navigation/src/nav-service';
import type { PromptParameters } from '#/services/src/contracts/login';
import { SignupLoginRoutes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';

/** Opens one prompt of the login wizard with the parameters that the prompt itself knows. */
type PromptNavigator = (parameters: PromptParameters) => void;

const opensPrompt =
  (route: string, analyticsScreenName?: string): PromptNavigator =>
  (parameters) =>
    NavService.directNavigate(route, analyticsScreenName ? { ...parameters, analyticsScreenName } : parameters);

export const navigateToPhonePrompt = opensPrompt(SignupLoginRoutes.PHONE_PROMPT, ScreenViewTargets.LOGIN_PHONE);
export const navigateToCodePrompt = opensPrompt(SignupLoginRoutes.CODE_PROMPT);
export const navigateToEmailPrompt = opensPrompt(SignupLoginRoutes.EMAIL_PROMPT);
export const navigateToEmailConfirmation = opensPrompt(SignupLoginRoutes.EMAIL_CONFIRMATION);
export const navigateToEmailPasswordPrompt = opensPrompt(
  SignupLoginRoutes.EMAIL_PASSWORD,
  ScreenViewTargets.LOGIN_PASSWORD,
);
export const navigateToResetPasswordPrompt = opensPrompt(
  SignupLoginRoutes.RESET_PASSWORD,
  ScreenViewTargets.HELP_LOGIN,
);
