/*
 * Chooses the alert for a refused e-mail address as a plan of content keys, which toAlert later
 * makes into the alert to show. The error code decides first; mode, origin and the inline flag
 * matter for 'not_valid' alone. At a login that code leads to an offer to go on as a guest or to
 * sign up.
 */
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import type { AlertPlan } from '../alert-plan';
import { SecondaryTypes } from '../enumerations';
import { NO_ANSWER } from '../read-refusal';

/** What to say when an e-mail address is refused: in a popup, or inline, below the field that it stands in. */
export function getAlertByCode(
  error: string | undefined,
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  inline = false,
): AlertPlan {
  switch (error) {
    case 'not_valid':
      // Without a login there is no account to miss, so the sign-up offer is left out, also when
      // mode is undefined as for a resent link.
      return mode === 'signin' ? unknownAddress(secondary, inline) : refusedAddress;
    case 'throttled':
      return {
        title: 'auth.email.error.title.throttled',
        message: 'auth.email.error.body.throttled',
        button: { text: 'common.ok' },
        submitTestID: 'login_throttled_ok',
      };
    case 'existing':
      return { message: 'auth.exists.email', button: { text: 'common.ok' } };
    case 'already_verified':
      return { message: 'auth.email.already_verified', button: { text: 'common.ok' } };
    case NO_ANSWER:
      return { title: 'common.error', message: 'common.error.server.body', button: { text: 'common.ok' } };
    default:
      return { title: 'common.error', button: { text: 'common.ok' } };
  }
}

/**
 * Returned as it is or spread into a new plan. Changing the returned object would change later
 * alerts too.
 */
const refusedAddress: AlertPlan = { title: 'auth.email.title.notfound', button: { text: 'auth.button.tryagain' } };

function unknownAddress(secondary: LoginOrigin | undefined, inline: boolean): AlertPlan {
  const isGuest = secondary === SecondaryTypes.Guest;
  const step = isGuest ? 'continueAsGuest' : 'signUp';
  // Inline, the offer moves into the status. A popup raised from the same plan then does not
  // repeat it.
  if (inline) {
    return {
      ...refusedAddress,
      message: 'common.invalidemail.doesent_exists',
      status: { actionText: isGuest ? 'common.signup.new_user' : 'common.signup', step },
    };
  }
  // For example, 'guest' gets 'continueAsGuest', while '', 'new' and undefined get 'signUp'.
  return {
    ...refusedAddress,
    message: { long: isGuest ? 'auth.fail.longstring.tryagain' : 'auth.fail.longstring.tryagain_frommenu' },
    secondButton: { text: isGuest ? { long: 'auth.button.continueasguest' } : 'common.signup', step },
  };
}
