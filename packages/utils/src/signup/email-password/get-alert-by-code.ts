/*
 * Sorts the error code of a refused password request into what the form shows and which action it
 * offers. The result holds content keys and the name of a step, nothing readable or callable yet.
 * describeRefusal, which both the login and the reset go through, reads the texts and turns the
 * step into a callback.
 */
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { SecondaryTypes } from '../enumerations';
import type { NextStep } from '../next-steps';
import { NO_ANSWER } from '../read-refusal';

/** Content keys of what the form says, and what its action does. */
export interface PasswordAlert {
  /** Under the e-mail field. */
  statusErrorText?: TextKey;
  /** Under the password. */
  loginErrorMsg?: TextKey;
  actionText?: TextKey;
  step?: NextStep | 'setPassword';
}

export function getAlertByCode(
  error: string | undefined,
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
): PasswordAlert {
  switch (error) {
    case 'email_not_found':
      // Outside a login the refusal stays without text or action, so callers need a fallback of
      // their own, as setPassword has with 'common.error'.
      if (mode !== 'signin') return {};
      return {
        statusErrorText: 'common.invalidemail.doesent_exists',
        ...(secondary === SecondaryTypes.Guest
          ? { actionText: 'common.signup.new_user', step: 'continueAsGuest' }
          : { actionText: 'common.signup', step: 'signUp' }),
      };
    // 'setPassword' is no NextStep, so takeStep cannot run it and describeRefusal has to pick it
    // out first.
    case 'email_verified_no_password':
      return {
        loginErrorMsg: 'auth.signin.password.no_password_associate',
        actionText: 'auth.signin.password.set_password',
        step: 'setPassword',
      };
    case 'login_failed':
      return { loginErrorMsg: 'auth.signin.password.problem_signin' };
    case 'throttled':
      return { statusErrorText: 'auth.email.error.title.throttled' };
    case NO_ANSWER:
      return { statusErrorText: 'common.error.server.body' };
    default:
      return { statusErrorText: 'common.error' };
  }
}
