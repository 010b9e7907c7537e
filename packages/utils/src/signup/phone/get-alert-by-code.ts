/*
 * Chooses the alert for a refused phone number or text-message code, as a plan that
 * describeFailure hands to toAlert. The error code selects the group; mode, origin, step and
 * reason then narrow it down where one code has several meanings. Most plans are constants shared
 * between calls, so treat them as read-only. Steps are just named here and run elsewhere.
 */
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import type { LoginFailure } from '#/wire/src/users';
import type { AlertPlan, AlertText } from '../alert-plan';
import { type AlertType, AlertTypes, ErrorReasons, SecondaryTypes, ThrottledTypes } from '../enumerations';
import { NO_ANSWER } from '../read-refusal';

/** What to say when a phone number or the code that was sent to it is refused. */
export function getAlertByCode(
  { error, reason }: Partial<LoginFailure>,
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  step: AlertType,
): AlertPlan {
  switch (error) {
    case 'not_valid':
      // Has to come before the check of the step: at a login 'not_valid' leads to the
      // unknown-number alert whatever the step or reason.
      if (mode === 'signin') return unknownNumber(secondary);
      if (step === AlertTypes.Code) return wrongCode;
      // Reached for the phone step outside a login. An absent or unfamiliar reason falls to the
      // general alert.
      return reason === ErrorReasons.LAND_LINE ? landLine : unreachableNumber;
    case 'expired':
      return expiredCode;
    case 'existing':
      return takenNumber;
    case 'throttled':
      // Both conditions must hold. 'same_source_request' at the phone step gives throttledDevice,
      // but the same reason at the code step gives throttled, as does 'same_contact_number' at
      // either step.
      return step === AlertTypes.Phone && reason === ThrottledTypes.SAME_SOURCE_REQUEST ? throttledDevice : throttled;
    case NO_ANSWER:
      return { title: 'common.error', message: 'common.error.server.body', button: { text: 'common.ok' } };
    default:
      return { title: 'common.error', button: { text: 'common.ok' } };
  }
}

function unknownNumber(secondary: LoginOrigin | undefined): AlertPlan {
  const alert: AlertPlan = { title: 'auth.phone.notfoundalert', button: { text: 'auth.button.tryagain' } };
  const askToCheck: AlertText = { long: 'auth.fail.longstring.tryagain_frommenu' };
  // The origin decides where the second button leads; the title and the retry button are the same
  // in each case.
  switch (secondary) {
    case SecondaryTypes.Guest:
      return {
        ...alert,
        message: { long: 'auth.fail.longstring.tryagain' },
        secondButton: { text: 'auth.button.continueasguest', step: 'continueAsGuest' },
      };
    // Somebody from the first conversation goes back to it: returnToConversation skips two
    // screens, the prompt and the support menu.
    case SecondaryTypes.New:
      return {
        ...alert,
        message: askToCheck,
        secondButton: { text: { long: 'auth.button.continueasguest' }, step: 'returnToConversation' },
      };
    // Takes in the empty origin and undefined, where there is no earlier place to return to.
    default:
      return { ...alert, message: askToCheck, secondButton: { text: 'common.signup', step: 'signUp' } };
  }
}

const wrongCode: AlertPlan = {
  title: 'auth.phone.code.error.title.notvalid',
  message: 'auth.phone.code.error.body.notvalid',
  button: { text: 'common.ok' },
};

const expiredCode: AlertPlan = {
  title: 'auth.phone.code.error.title.expired',
  message: 'auth.phone.code.error.body.expired',
  button: { text: 'common.ok' },
};

/**
 * The const assertion keeps the step as the literal 'openSupportMenu'. Widened to string, it would
 * no longer fit the step of a plan.
 */
const askSupport = { text: 'common.help', step: 'openSupportMenu' } as const;

const landLine: AlertPlan = {
  title: 'auth.phone.error.landline.title',
  message: 'auth.phone.error.landline.body',
  button: { text: 'common.tryagain' },
  secondButton: askSupport,
};

const unreachableNumber: AlertPlan = {
  title: 'auth.phone.error.notvalid.title',
  message: 'auth.phone.error.notvalid.body',
  button: { text: 'common.tryagain' },
  secondButton: askSupport,
};

/**
 * Here the main button carries a step, since logging in is the likely way on for a number that has
 * an account. Trying again is the second choice.
 */
const takenNumber: AlertPlan = {
  message: 'auth.exists.phone',
  button: { text: 'common.login', step: 'logIn' },
  secondButton: { text: 'common.tryagain' },
};

const throttled: AlertPlan = {
  title: 'auth.phone.error.title.throttled',
  message: 'auth.phone.error.body.throttled',
  button: { text: 'common.ok' },
  submitTestID: 'login_throttled_ok',
};

/**
 * Both a content key itself and the prefix of others: with '.sorry' added it is the title below.
 * Searching for a full key will not find these uses.
 */
const EXCEEDED = 'auth.phone.error.title.throttled.exceed_limit_requests';

/**
 * Offers the help pages twice, from the second button and from the status, so a change of the step
 * belongs in both places.
 */
const throttledDevice: AlertPlan = {
  title: `${EXCEEDED}.sorry`,
  message: EXCEEDED,
  button: { text: 'common.ok' },
  secondButton: { text: 'common.support.need_help', step: 'openHelpPages' },
  status: { text: `${EXCEEDED}.status`, actionText: `${EXCEEDED}.contact_support`, step: 'openHelpPages' },
};
