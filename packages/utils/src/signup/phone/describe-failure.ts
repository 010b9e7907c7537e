/*
 * Turns a refusal of a phone number or its code into a finished alert, and counts the case of a
 * number already in use.
 */
import { Container } from '#/services/src/container';
import type { LoginAlert, LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import type { LoginFailure } from '#/wire/src/users';
import { toAlert } from '../alert-plan';
import type { AlertType } from '../enumerations';
import { getAlertByCode } from './get-alert-by-code';

export function describeFailure(
  refusal: Partial<LoginFailure>,
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  step: AlertType,
): LoginAlert {
  // The view is tracked here because getAlertByCode merely picks a plan. Its result is not
  // awaited, so tracking does not delay the alert.
  if (refusal.error === 'existing') {
    void Container.getInstance(Ids.Analytics).trackScreenView(ScreenViewTargets.PHONE_IN_USE);
  }
  return toAlert(getAlertByCode(refusal, mode, secondary, step), { mode, seconds: refusal.seconds });
}
