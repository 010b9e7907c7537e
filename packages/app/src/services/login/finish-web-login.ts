import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import type { LoginResult } from '#/wire/src/users';

/**
 * Takes over what a login page handed out. Resolves when the login has ended, whichever way; never when an onboarding
 * follows, which covers the page.
 */
export async function finishWebLogin(result: LoginResult): Promise<void> {
  const login = Container.getInstance(Ids.UnifiedLoginUtil);
  login.loginSuccess(result);
  login.homeScreenOnLoginFinish();
  await waitOnce(EVENT_LOGIN_DID_FINISH);
}
