import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getState } from '../../store/store-holder';
import { isReady } from '../../store/user/user-selectors';
import { expiredLogin } from '../login/expired-login';
import { logout } from './logout';

const log = createLogger('app/src/utils/logout/end-expired-session');

/** A logout that the member didn't ask for: they may be writing, and are told why they have to log in again. */
export const endExpiredSession = oneRunAtATime(async (): Promise<void> => {
  if (isReady(getState())) {
    await expiredLogin.note().catch((error) => log.error('The member is not told why they are logged out', error));
  }
  await logout(true);
});
