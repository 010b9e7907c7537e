import { Container } from '#/services/src/container';
import type { LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { inThisSession } from '#/utils/src/async/session-scope';
import {
  Emitter,
  EVENT_IDENTITY_DATA_UPDATE,
  EVENT_LOGIN_DID_FINISH,
  EVENT_LOGIN_DID_START,
  ON_VERIFY_EMAIl,
  waitOnce,
} from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { IdentityUser, LoginResult } from '#/wire/src/users';
import { readText } from '../alert-plan';
import { readRefusal } from '../read-refusal';
import { reportAccountCreated } from '../report-account-created';
import { getLinkAlert } from './get-link-alert';
import { onSubmitEmail } from './on-submit-email';

const log = createLogger('utils/src/signup/email/on-confirm-mail');

/**
 * Follows the link of an e-mail that the app was opened with. Any web page can make up such a link, and anybody can pass
 * one on, so nothing happens before the service has accepted its code and the member agrees. Gives whether a login
 * succeeded, true for a confirmed address, else null. Never rejects: it tells of a failure itself.
 */
export async function onConfirmMail(variant: string, code: string, address: string): Promise<boolean | null> {
  try {
    if (variant === 'login') return await logIn(code, address);
    if (variant === 'assoc') return await associate(code, address);
  } catch (error) {
    showFailure(readRefusal(error).error, () => sendAnew(variant === 'login' ? 'signin' : 'signup', address));
  }
  return null;
}

async function logIn(code: string, address: string): Promise<boolean> {
  const account = Container.getInstance(Ids.SignupEmailUtil);
  let login: LoginResult;
  try {
    login = await account.confirmLogin(address, 'login_email', code);
  } catch (refusal) {
    await findOwner(address, refusal);
    return true;
  }
  const isSameSession = inThisSession();
  // By then the engagement service has forgotten whoever was logged in before.
  Emitter.once(EVENT_LOGIN_DID_START, noteValidation);
  account.dispatchConfirmLoginSuccess(login);
  account.homepageOnLoginFinish();
  const isLoggedIn = await waitOnce(EVENT_LOGIN_DID_FINISH);
  Emitter.removeListener(EVENT_LOGIN_DID_START, noteValidation);
  // Whoever uses the app here stays. The link may have been meant for another phone.
  if (!isLoggedIn && isSameSession()) {
    const message = Container.getInstance(Ids.Content).getString('login.link.used.body', undefined, { address });
    await account.raiseAlert({ title: readText('login.link.used.title'), message });
  }
  return isLoggedIn;
}

async function associate(code: string, address: string): Promise<true | null> {
  const account = Container.getInstance(Ids.SignupEmailUtil);
  const isSameSession = inThisSession();
  if (!(await account.mayAddContact(address, 'link')) || !isSameSession()) return null;
  const user = await account.confirmEmailAssociation(code, address).then(
    ({ result }) => result,
    (refusal) => findOwner(address, refusal),
  );
  // The address is that of a member who has logged out meanwhile.
  if (!isSameSession()) return true;
  noteValidation();
  account.dispatchSetIdentityData(user);
  reportAccountCreated(() => account.getAccountCreatedService());
  Emitter.emit(EVENT_IDENTITY_DATA_UPDATE, user);
  // The address is confirmed, however the alert goes away.
  await account.raiseAlert({
    title: readText('auth.email.code.confirm.ack.title'),
    message: readText('auth.email.code.confirm.ack.body'),
    options: [
      {
        text: readText('common.ok'),
        onPress: () =>
          void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CONFIRMATION_EMAIL_OK),
      },
    ],
  });
  Emitter.emit(ON_VERIFY_EMAIl);
  return true;
}

/**
 * The link may have been opened before, or the answer to it was lost: then the address is that of the open account. For
 * anybody else the refusal stands.
 */
async function findOwner(address: string, refusal: unknown): Promise<IdentityUser> {
  const user = await Container.getInstance(Ids.SignupEmailUtil)
    .getUser()
    .catch(() => undefined);
  if (user?.login_email?.toLowerCase() !== address.toLowerCase()) throw refusal;
  return user;
}

function noteValidation(): void {
  Container.getInstance(Ids.Appboy).setCustomUserAttribute('emailValidated', 1);
}

function showFailure(error: string | undefined, tryAgain: () => Promise<void>): void {
  const { title, message, buttons } = getLinkAlert(error);
  Container.getInstance(Ids.SignupEmailUtil)
    .raiseAlert({
      title: readText(title),
      message: message && readText(message),
      options: buttons.map((text) => ({
        text: readText(text),
        ...(text === 'auth.button.tryagain' && { onPress: tryAgain }),
      })),
    })
    .catch((failure) => log.error('A refused link was not explained', failure));
}

/** In place of a link that has expired. A popup tells of a refusal. */
async function sendAnew(mode: LoginMode, address: string): Promise<void> {
  const { isSuccess } = await onSubmitEmail(mode, undefined, address, true);
  if (!isSuccess) return;
  await Container.getInstance(Ids.SignupEmailUtil).raiseAlert({ title: readText('menu.account.email_sent_title') });
}
