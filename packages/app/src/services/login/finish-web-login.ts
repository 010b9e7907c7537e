import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import type { LoginResult } from '#/wire/src/users';

/**
 * Takes over what a login page handed out. Resolves when the login has ended, whichever way; never when an onboarding
 * follows, which covers the page.
 */
export async function finishWebLogin(result: LoginResult): Promise<void> {
  const isSameSession = inThisSession();
  const login = Container.getInstance(Ids.UnifiedLoginUtil);
  login.loginSuccess(result);
  login.homeScreenOnLoginFinish();
  const isLoggedIn = await waitOnce(EVENT_LOGIN_DID_FINISH);
  // The member who is logged in here has chosen to stay.
  if (!isLoggedIn && isSameSession()) NavService.back();
}
