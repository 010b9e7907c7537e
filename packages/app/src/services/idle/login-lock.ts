import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { tokens } from '../../utils/encryption-manager/tokens';
import { getLoginLockService } from '../live-services';
import * as idle from './idle';

const log = createLogger('app/src/services/idle/login-lock');

const DEFAULT_MAX_IDLE_TIME = 2 * 60 * 60 * 1000;

/** Prepares the lock, which logs out whoever leaves the app alone for too long. The root does this once. */
export function init(): void {
  idle.init(Container.getInstance(Ids.Vezodadev).maxIdleTimeout || DEFAULT_MAX_IDLE_TIME);
  idle.addIdleListener(async () => {
    try {
      await getLoginLockService()?.handleIdle();
    } catch (error) {
      log.error('The idle user was not logged out in full', error);
    }
  });
}

/** While the lock is on, the tokens live in memory alone: an app that starts anew asks for a login. */
export function activateAppLoginLock(): void {
  idle.activate();
  // First, so that no later write brings back what is deleted.
  tokens.setSerializeTokens(false);
  void tokens.deleteSerializedTokens();
}

export function deactivateAppLoginLock(): void {
  idle.deactivate();
  tokens.setSerializeTokens(true);
}

export function activateAppLoginLockIfConfigured(): void {
  if (Container.getInstance(Ids.Vezodadev).isIdleTimeOnLogin) activateAppLoginLock();
}
