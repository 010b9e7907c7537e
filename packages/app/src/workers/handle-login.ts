import { crashReporter } from '#/platform/src/crash-reporter';
import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession, resetAtLogout } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_LOGIN_DID_FINISH, EVENT_LOGIN_DID_START } from '#/utils/src/events/events';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { LoginResult } from '#/wire/src/users';
import { confirmLoginSuccess, fetchUser } from '../actions/user/user-actions';
import { mayTakePlace, takesPlaceOfAnother } from '../services/login/may-change-account';
import { dispatch, getState } from '../store/store-holder';
import { hasAccount, id, isReady } from '../store/user/user-selectors';
import { tokens } from '../utils/encryption-manager/tokens';
import { readUserId } from '../utils/login/read-user-id';
import { logout } from '../utils/logout/logout';
import { fitDeviceToUser } from './fit-device-to-user';
import { dropHomepageOnLoginFinish, homepageOnLoginFinish } from './homepage-on-login-finish';
import { leaveFormerUser, replaceUser, takeTokens } from './replace-user';
import { showAlert } from './show-alert';
import { hasCompleteProfile, keepMember, takeInMember } from './take-in-member';
import type { Worker } from './worker';

const log = createLogger('app/src/workers/handle-login');

let isRunning = false;

/**
 * Ends every login, whichever way the member took. A confirmation that comes while another is worked on is left out:
 * the end of that one answers both callers.
 */
export const handleLogin: Worker = (startListening) => {
  startListening({
    actionCreator: confirmLoginSuccess,
    async effect({ result }) {
      if (isRunning) return;
      if (isOpenAccount(result)) return renewLogin(result);
      if (takesPlaceOfAnother(result) && !(await isAllowed(result))) return;
      // This ends the former session, and with it any login that counts as running.
      const formerUserLeft = leaveFormerUser();
      isRunning = true;
      homepageOnLoginFinish();
      Emitter.emit(EVENT_LOGIN_DID_START);
      const isSameSession = inThisSession();
      const letOtherTabsStart = sharedSession.holdOthers();
      const formerLanguage = await getStoredLanguage().catch(() => null);
      try {
        await formerUserLeft;
        await replaceUser(result, isSameSession);
      } catch (error) {
        letOtherTabsStart();
        if (isSameSession()) await giveUp(error, result, isSameSession);
        return;
      }
      try {
        if (!isSameSession()) return;
        if (hasCompleteProfile()) {
          finish(true);
          takeInMember();
        } else openOnboarding();
        await keepMember().catch((error) => log.error('The login is still noted as unfinished', error));
      } finally {
        letOtherTabsStart();
      }
      await fitDeviceToUser(formerLanguage ?? {}, isSameSession);
    },
  });
};

function isOpenAccount(result: LoginResult): boolean {
  const state = getState();
  return tokens.hasTokens() && isReady(state) && hasAccount(state) && readUserId(result) === id(state);
}

/** The member has opened a login link of their own, for instance. What they have begun and not sent stays. */
async function renewLogin(result: LoginResult): Promise<void> {
  isRunning = true;
  homepageOnLoginFinish();
  Emitter.emit(EVENT_LOGIN_DID_START);
  const isSameSession = inThisSession();
  await takeTokens(result).catch((error) => log.error('The member goes on with the former login', error));
  if (!isSameSession()) return;
  // The link has confirmed the address.
  dispatch(fetchUser());
  finish(true);
}

/** Until the question is answered the login counts as running, so that no second one asks, and a logout ends it. */
async function isAllowed(result: LoginResult): Promise<boolean> {
  isRunning = true;
  const isSameSession = inThisSession();
  const isAgreed = await mayTakePlace(result).catch((error) => log.error('Nobody was asked about a login', error));
  if (!isSameSession()) return false;
  if (isAgreed) isRunning = false;
  else finish(false);
  return !!isAgreed;
}

// A logout ends the login that it overtakes, for which a screen would wait for ever.
resetAtLogout(() => {
  if (isRunning) finish(false);
});

function finish(isLoggedIn: boolean): void {
  isRunning = false;
  Emitter.emit(EVENT_LOGIN_DID_FINISH, isLoggedIn);
}

/** The onboarding asks for what is missing and opens the app by itself; nobody is told that the login has finished. */
function openOnboarding(): void {
  isRunning = false;
  dropHomepageOnLoginFinish();
  Container.getInstance(Ids.Authentication)
    .navigateToDirectOnboarding({ userId: id(getState()), userMissingPLMData: true })
    .catch((error) => log.error('The onboarding failed', error));
}

async function giveUp(error: unknown, result: LoginResult, isSameSession: () => boolean): Promise<void> {
  log.error('The login failed', error);
  crashReporter.captureException(error, {
    tags: { location: 'finalizeLogin' },
    contexts: { user: { id: readUserId(result) } },
  });
  const content = Container.getInstance(Ids.Content);
  await showAlert({
    title: content.getString('auth.signin.error.general.title', ''),
    message: content.getString('auth.signin.error.general.body'),
    options: [{ text: content.getString('common.ok', '') }],
  });
  if (!isSameSession()) return;
  isRunning = false;
  // Words that wait since an expired login are still there for the next attempt.
  await logout(true).catch(() => undefined);
  // The member may already be logging in again.
  if (!isRunning) finish(false);
}
