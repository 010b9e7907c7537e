import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { LoginResult } from '#/wire/src/users';
import { identity } from '../../api/identity';
import { mayReplaceMember } from './may-replace-member';

const log = createLogger('app/src/services/login/finish-web-login');

/**
 * Takes over what a login page handed out. Resolves when the login has ended, whichever way; never when an onboarding
 * follows, which covers the page.
 */
export async function finishWebLogin(result: LoginResult): Promise<void> {
  if (!(await mayReplaceMember(await findAccount(result)))) return NavService.back();
  const login = Container.getInstance(Ids.UnifiedLoginUtil);
  login.loginSuccess(result);
  login.homeScreenOnLoginFinish();
  await waitOnce(EVENT_LOGIN_DID_FINISH);
}

/** What the account that was logged into is called; nothing when that can't be found out. */
async function findAccount({ access_token, identity_tokens }: LoginResult): Promise<string | undefined> {
  try {
    const { login_email, login_phone } = await identity.getUserOfToken(identity_tokens.access_token || access_token);
    return login_email ?? login_phone;
  } catch (error) {
    log.warn('The account of a login is not known', error);
    return undefined;
  }
}
