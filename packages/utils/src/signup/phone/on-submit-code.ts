import { Container } from '#/services/src/container';
import type { LoginAlert, LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_IDENTITY_DATA_UPDATE, EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import { AlertTypes, SecondaryTypes } from '../enumerations';
import { readRefusal } from '../read-refusal';
import { reportAccountCreated } from '../report-account-created';
import { describeFailure } from './describe-failure';

export type CodeResult =
  | { isSuccess: true; payload?: unknown }
  /** `error` is the service's code. Without an alert the app has told already what went wrong. */
  | { isSuccess: false; error?: string; alert?: LoginAlert };

/** Confirms a number with the code that was sent to it. In a login it ends with the login. Never rejects. */
export async function onSubmitCode(
  mode: LoginMode | undefined,
  code: string,
  phone: string,
  dialCode?: string,
): Promise<CodeResult> {
  try {
    if (mode === 'signin') return { isSuccess: await logIn(code, phone) };
    return { isSuccess: true, payload: await associate(mode, code, phone, dialCode) };
  } catch (error) {
    const refusal = readRefusal(error);
    const alert = describeFailure(refusal, mode, SecondaryTypes.None, AlertTypes.Code);
    return { isSuccess: false, error: refusal.error, alert };
  }
}

async function logIn(code: string, phone: string): Promise<boolean> {
  const account = Container.getInstance(Ids.SignupPhoneUtil);
  const login = await account.confirmLogin(phone, 'login_phone', code);
  account.dispatchConfirmLoginSuccess(login);
  account.homepageOnLoginFinish();
  return waitOnce(EVENT_LOGIN_DID_FINISH);
}

async function associate(mode: LoginMode | undefined, code: string, phone: string, dialCode?: string) {
  const account = Container.getInstance(Ids.SignupPhoneUtil);
  const isSameSession = inThisSession();
  const reply = await confirmAssociation(mode, code, phone, dialCode);
  // The number is that of a member who has logged out meanwhile.
  if (!isSameSession()) return reply;
  const user = { ...reply.result };
  account.dispatchSetIdentityData(user);
  Emitter.emit(EVENT_IDENTITY_DATA_UPDATE, user);
  reportAccountCreated(() => account.getAccountCreatedService());
  return reply;
}

function confirmAssociation(mode: LoginMode | undefined, code: string, phone: string, dialCode?: string) {
  const account = Container.getInstance(Ids.SignupPhoneUtil);
  switch (mode) {
    case 'signup':
    case 'update':
      return account.confirmPhoneAssociation(code, phone, dialCode);
    case 'zelk4c-signup':
      return account.confirmZelk4CPhoneAssociation(code, phone);
    default:
      throw new Error(`No phone number is confirmed for "${mode}"`);
  }
}
