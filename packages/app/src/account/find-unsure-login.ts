import { atMost } from '#/utils/src/async/at-most';
import { getState } from '../store/store-holder';
import { getUnsureLogin } from '../store/user/user-selectors';
import { AccountModel } from './account-model';

/** In milliseconds. Whoever is offline doesn't wait longer for a question that the store can answer. */
const PATIENCE = 2000;

/** The only way to log in again, as long as nobody has confirmed it, which may have happened on another phone. */
export async function findUnsureLogin(): Promise<string | undefined> {
  if (getUnsureLogin(getState())) await atMost(PATIENCE, new AccountModel().loadData());
  return getUnsureLogin(getState());
}
