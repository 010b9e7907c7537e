import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin, SubmitResult } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { toAlert } from '../alert-plan';
import { raisePopup } from '../raise-popup';
import { readRefusal } from '../read-refusal';
import { getAlertByCode } from './get-alert-by-code';

const log = createLogger('utils/src/signup/email/on-submit-email');

/** Has the service send a link to the address. Never rejects. */
export async function onSubmitEmail(
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  address: string,
  showPopup = false,
  inline = false,
): Promise<SubmitResult> {
  log.info('logEvent#onSubmitEmail: calling setEmail');
  try {
    const payload = await sendLink(mode, address);
    const engagement = Container.getInstance(Ids.Appboy);
    engagement.setEmail(address);
    engagement.setCustomUserAttribute('emailValidated', 0);
    return { isSuccess: true, payload };
  } catch (failure) {
    const { error, seconds } = readRefusal(failure);
    const alert = toAlert(getAlertByCode(error, mode, secondary, inline), { mode, seconds });
    if (showPopup) raisePopup(alert);
    return { isSuccess: false, alert };
  }
}

/** Other modes ask nothing of the service. */
async function sendLink(mode: LoginMode | undefined, address: string) {
  const account = Container.getInstance(Ids.SignupEmailUtil);
  switch (mode) {
    case 'signup':
      return account.triggerEmailAssociation(address);
    case 'signin':
      return account.triggerEmailLogin(address);
    case 'update':
      return account.updateLoginEmailForUser(address);
    default:
      return undefined;
  }
}
