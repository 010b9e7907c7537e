import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { Emitter, EVENT_RELEASE_ONBOARDING } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { logout as resetStore } from '../../actions/auth';
import { getLoginService } from '../../services/live-services';
import { finishWebLogin } from '../../services/login/finish-web-login';
import { getState } from '../../store/store-holder';
import { hasAccount, id } from '../../store/user/user-selectors';
import { tokens } from '../encryption-manager/tokens';
import { unfinishedLogin } from '../login/unfinished-login';
import { forgetUser } from './forget-user';

const log = createLogger('app/src/utils/logout/logout');

/**
 * The only orderly end of a session. Every step runs whatever became of those before it, so that nobody is left half
 * logged out; a failure that leaves something behind rejects at the end. Nothing here may wait for a request with the
 * main tokens: a refused refresh of those waits for the logout. Whoever `comesBack` didn't ask for it.
 */
export const logout = oneRunAtATime(async (comesBack: boolean = false): Promise<void> => {
  const state = getState();
  const isVisitor = !!id(state) && !hasAccount(state);
  const wasLoggedIn = tokens.hasTokens() && !isVisitor;
  const forgotten = forgetUser(resetStore(), comesBack);
  unfinishedLogin.forget().catch((error) => log.error('could not forget an unfinished login', error));
  Emitter.emit(EVENT_RELEASE_ONBOARDING);
  const failures: unknown[] = [];
  try {
    // At once, so that a link that comes meanwhile is kept for whoever is logged out.
    getLoginService()?.logout();
  } catch (error) {
    log.error('could not switch to the logged-out state', error);
    failures.push(error);
  }
  NavService.reset(Routes.Welcome);
  // The page says goodbye, which would puzzle a visitor who starts over.
  if (wasLoggedIn && Container.getInstance(Ids.Vezodadev).getLogoutUrl()) {
    NavService.navigate(Routes.SSOLogout, { onLoginSuccess: finishWebLogin });
  }
  failures.unshift(...(await forgotten));
  if (failures.length > 0) throw failures[0];
});
