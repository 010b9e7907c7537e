import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { LoginResult } from '#/wire/src/users';
import { setChats } from '../actions/chats';
import { setReachedFirstIRR } from '../actions/onboarding';
import {
  resetForNewUser,
  setIdentityData,
  setIsNavigatedToPreHealthChat,
  setUserData,
} from '../actions/user/user-actions';
import { mix } from '../api/mix';
import { getLoginService } from '../services/live-services';
import { readableCases } from '../store/chats/homepage-cases';
import { writeNow } from '../store/state-writer';
import { dispatch, getState } from '../store/store-holder';
import { hasAccount, isReady } from '../store/user/user-selectors';
import { tokens } from '../utils/encryption-manager/tokens';
import { unfinishedLogin } from '../utils/login/unfinished-login';
import { forgetUser } from '../utils/logout/forget-user';

const log = createLogger('app/src/workers/replace-user');

/**
 * Forgets the user in whose place another one comes, if there is any, here and in the browser's other tabs. The new
 * session has begun when this returns.
 */
export async function leaveFormerUser(): Promise<void> {
  const former = getState();
  if (!former.user._id) return sharedSession.change();
  // Whoever has no account may have begun after a member's login had expired, whose words wait for the next one.
  const forgotten = forgetUser(resetForNewUser(), !hasAccount(former));
  if (isReady(former)) getLoginService()?.logout();
  // A guest logs in on a screen that waits for the outcome; a member's screens are not for the next person to see.
  if (isReady(former) && hasAccount(former)) NavService.reset(Routes.Welcome);
  await forgotten;
  // An app that is killed later must not start with one user's record and another's tokens.
  await writeNow();
}

/** Takes in whoever has just logged in, after `leaveFormerUser`, unless a logout comes in between. */
export async function replaceUser(login: LoginResult, isSameSession: () => boolean): Promise<void> {
  if (!isSameSession()) return;
  await unfinishedLogin.note().catch((error) => log.error('The login was not noted', error));
  if (!isSameSession()) return;
  // A token that the login page left out must not be the former user's.
  await tokens.clearTokens();
  if (!isSameSession()) return;
  await takeTokens(login);
  await loadUser(isSameSession);
}

/**
 * Both pairs are held from the first moment on, so that a logout takes both away. The page after a logout hands out the main
 * pair alone, which the identity service takes as well.
 */
export async function takeTokens({ identity_tokens, ...main }: LoginResult): Promise<void> {
  const identity = identity_tokens.refresh_token ? identity_tokens : main;
  await Promise.all([
    tokens.setAccountsTokens(main.access_token, main.refresh_token),
    tokens.setIdentityTokens(identity.access_token, identity.refresh_token),
  ]);
}

/** Brings the member to whom the tokens belong into the store. */
export async function loadUser(isSameSession: () => boolean): Promise<void> {
  await Container.getInstance(Ids.Content).fetchStaticContent();
  const { identity, user } = await mix.fetchUserAsync();
  const { cases } = await api.getHomepage();
  if (!isSameSession()) return;

  Container.getInstance(Ids.Analytics)
    .setUserIdentity(user._id)
    .catch((error) => log.error('The user was not identified', error));
  const { flags = {} } = user;
  dispatch(resetForNewUser());
  if (Number(flags.saw_count_results) > 0) dispatch(setReachedFirstIRR());
  dispatch(setChats(readableCases(cases)));
  // They did log in, whether or not it is known how: the next start must not take them for a guest.
  dispatch(setIdentityData(identity ?? { login_password: true }));
  dispatch(setUserData(user));
  if (!flags.seen_acute_behavioural_flow) dispatch(setIsNavigatedToPreHealthChat(false));
}
