/*
 * Requests a password reset, and turns refusals of password requests into texts and a callback for
 * the form. A failure travels through readRefusal and getAlertByCode to describeRefusal, which the
 * password login uses too. The callback may lead back here: for an account without a password it
 * starts a reset with the same address.
 */
import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { readText } from '../alert-plan';
import { SecondaryTypes } from '../enumerations';
import { takeStep } from '../next-steps';
import { raisePopup } from '../raise-popup';
import { readRefusal } from '../read-refusal';
import { getAlertByCode } from './get-alert-by-code';
import type { PasswordRefusal, PasswordResult } from './password-result';

/** Has the service send a link to choose a new password. Never rejects. */
export async function onResetPassword(
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  address: string,
): Promise<PasswordResult> {
  try {
    // The await has to stand inside the try: a returned promise that rejects later would pass the
    // catch by.
    return { isSuccess: true, payload: await Container.getInstance(Ids.Authentication).triggerResetPassword(address) };
  } catch (error) {
    return describeRefusal(error, mode, secondary, address);
  }
}

export function describeRefusal(
  failure: unknown,
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  address: string,
): PasswordRefusal {
  const { statusErrorText, loginErrorMsg, actionText, step } = getAlertByCode(
    readRefusal(failure).error,
    mode,
    secondary,
  );
  // Missing keys stay undefined and are not read. The callback keeps the address of this attempt,
  // so a later edit of the field does not change where a reset goes.
  return {
    isSuccess: false,
    statusErrorText: statusErrorText && readText(statusErrorText),
    loginErrorMsg: loginErrorMsg && readText(loginErrorMsg),
    actionText: actionText && readText(actionText),
    onPress: step && (() => (step === 'setPassword' ? setPassword(mode, secondary, address) : takeStep(step, mode))),
  };
}

/** For an account without a password: the way to get one is to reset it. */
function setPassword(mode: LoginMode | undefined, secondary: LoginOrigin | undefined, address: string): void {
  // An empty or undefined origin counts as 'guest' for the request, while the next screen gets the
  // origin as it came.
  void onResetPassword(mode, secondary || SecondaryTypes.Guest, address).then((result) => {
    // The next screen says already that an e-mail is on its way.
    if (!result.isSuccess) {
      // A refusal that has its text in loginErrorMsg, or has none, is told here as 'common.error'.
      raisePopup({
        message: result.statusErrorText ?? readText('common.error'),
        primaryCTA: { text: readText('common.ok'), onPress: (close) => close() },
      });
    }
  });
  // Runs without waiting for the answer, so a refusal raises its popup after this navigation has
  // been asked for.
  Container.getInstance(Ids.Authentication).navigateToEmailConfirmation({ mode, secondary, pendingEmail: address });
}
