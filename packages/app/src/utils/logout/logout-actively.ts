import { createLogger } from '#/utils/src/logging/create-logger';
import { setLastLoggedInStatus } from './last-logged-in-status';
import { logout } from './logout';

const log = createLogger('app/src/utils/logout/logout-actively');

/** The member's own wish, which the next start remembers. */
export async function logoutActively(): Promise<void> {
  await setLastLoggedInStatus('LOGGED_OUT').catch((error) => log.error('The status was not stored', error));
  await logout();
}
