import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { handleLogout } from '../services/home/home-actions';
import { getState } from '../store/store-holder';
import { hasAccount } from '../store/user/user-selectors';

const log = createLogger('app/src/account/log-out');

/** Logs a member out, and asks a guest first. */
export const logOut = oneRunAtATime(
  (): Promise<void> =>
    handleLogout(hasAccount(getState())).catch((error) => log.error('The member was not logged out in full', error)),
);
