import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin, SubmitResult } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { toAlert } from '../alert-plan';
import { mayBecomeLogin } from '../may-become-login';
import { raisePopup } from '../raise-popup';
import { readRefusal } from '../read-refusal';
import { reportAccountCreated } from '../report-account-created';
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
  const account = Container.getInstance(Ids.SignupEmailUtil);
  if (!(await mayBecomeLogin(account, address, mode, secondary))) return { isSuccess: false };
  const isSameSession = inThisSession();
  log.info('logEvent#onSubmitEmail: calling setEmail');
  try {
    const payload = await sendLink(mode, address);
    const engagement = Container.getInstance(Ids.Appboy);
    engagement.setEmail(address);
    engagement.setCustomUserAttribute('emailValidated', 0);
    // The address is that of a member who may have logged out meanwhile.
    if (mode === 'signup' && isSameSession()) keepAsLogin(address);
    return { isSuccess: true, payload };
  } catch (failure) {
    const { error, seconds } = readRefusal(failure);
    const alert = toAlert(getAlertByCode(error, mode, secondary, inline), { mode, seconds });
    if (showPopup) raisePopup(alert);
    return { isSuccess: false, alert, error };
  }
}

/** Its link also logs in, so a guest who has given an address is none any more, whenever they open it. */
function keepAsLogin(address: string): void {
  const account = Container.getInstance(Ids.SignupEmailUtil);
  account.dispatchSetIdentityData({ unverified_login_email: address });
  reportAccountCreated(() => account.getAccountCreatedService());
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
