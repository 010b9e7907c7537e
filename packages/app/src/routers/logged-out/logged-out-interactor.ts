import { atMost } from '#/utils/src/async/at-most';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { commonUrlHandlers } from '../../controllers/links/handlers/sets/common';
import { loggedOutUrlHandlers } from '../../controllers/links/handlers/sets/logged-out';
import { loadingNotificationHandlers } from '../../controllers/notifications/handlers/sets/loading';
import { deactivateAppLoginLock } from '../../services/idle/login-lock';
import { type LoginLockService, provideLoginLockService } from '../../services/live-services';
import { updateLocalUserGeo } from '../../utils/locale/user-locale';
import { expiredLogin } from '../../utils/login/expired-login';
import { logout } from '../../utils/logout/logout';
import { AbstractInteractor } from '../abstract-interactor';
import { LiveSync } from '../live-sync';
import { updateUserConfig } from '../update-user-config';

const log = createLogger('app/src/routers/logged-out/logged-out-interactor');

/** A link that opened the app is answered soon, also while the flag service is silent. */
const FLAG_PATIENCE = 2000;

/** Nobody is logged in: forgets the last user and answers the links that need none. */
export class LoggedOutInteractor extends AbstractInteractor implements LoginLockService {
  private readonly liveSync = new LiveSync();

  async handleIdle(): Promise<void> {
    log.info('logged out - deactivate app login lock');
    deactivateAppLoginLock();
    await logout(true);
  }

  protected async didBecomeActive(): Promise<void> {
    await this.step('place', updateLocalUserGeo);
    await this.step('flags', () => atMost(FLAG_PATIENCE, ld.deleteContext('user')));
    memberProvider.clear();
    void this.attempt('expired login', expiredLogin.tell);
    void this.answerLinks([...commonUrlHandlers, ...loggedOutUrlHandlers]);
    this.handleNotifications(loadingNotificationHandlers);
    provideLoginLockService(this, this);
    this.followAppState((state) => this.liveSync.onAppStateChange(state));
    const isConnected = await this.succeeds('client configuration', updateUserConfig);
    if (!isConnected) await this.retry('client configuration', updateUserConfig);
  }
}
