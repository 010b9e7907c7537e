/*
 * Requests another confirmation link for the current account and reports the outcome as a
 * SubmitResult, with an alert for the caller to show.
 */
import { Container } from '#/services/src/container';
import type { SubmitResult } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { toAlert } from '../alert-plan';
import { SecondaryTypes } from '../enumerations';
import { readRefusal } from '../read-refusal';
import { getAlertByCode } from './get-alert-by-code';

/** Sends the link that confirms the account's address once more. Never rejects. */
export async function onResendVerificationEmail(): Promise<SubmitResult> {
  try {
    const payload = await Container.getInstance(Ids.SignupEmailUtil).resendVerificationEmail();
    // Set after the service has accepted the request, so a refusal leaves the attribute as it was.
    Container.getInstance(Ids.Appboy).setCustomUserAttribute('emailValidated', 0);
    return { isSuccess: true, payload };
  } catch (failure) {
    const { error, seconds } = readRefusal(failure);
    // With no mode, 'not_valid' gives the plain retry alert and never an offer to sign up, which
    // would make no sense for somebody with an account.
    const plan = getAlertByCode(error, undefined, SecondaryTypes.None);
    return { isSuccess: false, alert: toAlert(plan, { mode: undefined, seconds }) };
  }
}
