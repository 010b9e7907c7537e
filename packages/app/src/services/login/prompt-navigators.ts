import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { SignupLoginRoutes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';

type Prompt = (typeof SignupLoginRoutes)[keyof typeof SignupLoginRoutes];

/** Opens one prompt of the login wizard with the parameters that the prompt itself knows. */
function opensPrompt<Name extends Prompt>(route: Name, analyticsScreenName?: string) {
  return (parameters: ParamsOf<Name>): void =>
    NavService.directNavigate<Prompt>(route, analyticsScreenName ? { ...parameters, analyticsScreenName } : parameters);
}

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
