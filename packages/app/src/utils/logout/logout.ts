import { NavService } from '#/navigation/src/nav-service';
import { keyValueStore } from '#/platform/src/key-value-store';
import { pushNotifications } from '#/platform/src/push-notifications';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { endSession } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_RELEASE_ONBOARDING } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { logout as resetStore } from '../../actions/auth';
import { identity } from '../../api/identity';
import { getLoginService } from '../../services/live-services';
import { finishWebLogin } from '../../services/login/finish-web-login';
import { dispatch } from '../../store/store-holder';
import { tokens } from '../encryption-manager/tokens';
import { unfinishedLogin } from '../login/unfinished-login';

const log = createLogger('app/src/utils/logout/logout');

const EPIC_SYNC_JOB_ID = '@@DRELM/EPIC_SYNC_JOB_ID';

/**
 * The only orderly end of a session. Every step runs whatever became of those before it, so that nobody is left half
 * logged out; a failure that leaves something behind rejects at the end. Nothing here may wait for a request with the
 * main tokens: a refused refresh of those waits for the logout.
 */
export const logout = oneRunAtATime(async (): Promise<void> => {
  const wasLoggedIn = tokens.hasTokens();
  for (const error of endSession()) log.error('A cache was not reset', error);
  const failures: unknown[] = [];
  const attempt = async (step: () => unknown, failure: string) => {
    try {
      await step();
    } catch (error) {
      log.error(failure, error);
      failures.push(error);
    }
  };

  unfinishedLogin.forget().catch((error) => log.error('could not forget an unfinished login', error));
  await attempt(() => dispatch(resetStore()), 'could not reset the store');
  Emitter.emit(EVENT_RELEASE_ONBOARDING);
  pushNotifications
    .cancelAllLocalNotifications()
    .catch((error) => log.error('could not cancel local notifications', error));
  identity.revokeTokens().catch((error) => log.error('could not revoke tokens', error));
  await tokens.clearTokens().catch((error) => log.error('could not clear local tokens', error));
  await attempt(() => Container.getInstance(Ids.Pubnub).deinit(), 'could not stop live messaging');
  await attempt(() => getLoginService()?.logout(), 'could not switch to the logged-out state');
  await attempt(() => keyValueStore.setItem(EPIC_SYNC_JOB_ID, ''), 'could not forget the sync job');
  NavService.reset(Routes.Welcome);
  // The page says goodbye, which would puzzle a visitor who starts over.
  if (wasLoggedIn && Container.getInstance(Ids.Vezodadev).getLogoutUrl()) {
    NavService.navigate(Routes.SSOLogout, { onLoginSuccess: finishWebLogin });
  }
  if (failures.length > 0) throw failures[0];
});
