import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin, SubmitResult } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import type { LoginCodeChannel } from '#/wire/src/users';
import { AlertTypes } from '../enumerations';
import { mayBecomeLogin } from '../may-become-login';
import { raisePopup } from '../raise-popup';
import { readRefusal } from '../read-refusal';
import { describeFailure } from './describe-failure';

/** Has the service send a code to the number. Never rejects. */
export async function onSubmitPhone(
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  phone: string,
  dialCode?: string,
  showPopup = false,
  byVoiceCall = false,
): Promise<SubmitResult> {
  const account = Container.getInstance(Ids.SignupPhoneUtil);
  if (!(await mayBecomeLogin(account, phone, mode, secondary))) return { isSuccess: false };
  try {
    return { isSuccess: true, payload: await sendCode(mode, phone, byVoiceCall ? 'call' : 'sms', dialCode) };
  } catch (error) {
    const alert = describeFailure(readRefusal(error), mode, secondary, AlertTypes.Phone);
    if (showPopup) raisePopup(alert, { bodyTextAlignment: 'center' });
    return { isSuccess: false, alert };
  }
}

/** Other modes, which a link may bring along, ask nothing of the service. */
async function sendCode(mode: LoginMode | undefined, phone: string, channel: LoginCodeChannel, dialCode?: string) {
  const account = Container.getInstance(Ids.SignupPhoneUtil);
  switch (mode) {
    case 'signup':
      return account.triggerPhoneAssociation(phone, channel, dialCode);
    case 'signin':
      return account.triggerPhoneLogin(phone, channel);
    case 'zelk4c-signup':
      return account.triggerZelk4CPhoneAssociation(phone);
    case 'update':
      return account.updateLoginPhoneForUser(phone);
    default:
      return undefined;
  }
}
