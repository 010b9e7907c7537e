import { inThisSession } from '#/utils/src/async/session-scope';
import { getState } from '../store/store-holder';
import { id } from '../store/user/user-selectors';
import { tokens } from '../utils/encryption-manager/tokens';
import { unfinishedLogin } from '../utils/login/unfinished-login';
import { loadUser } from './replace-user';
import { hasCompleteProfile, keepMember, takeInMember } from './take-in-member';

/**
 * The app was killed when a login had its tokens but not yet the member: they need not log in again. When this fails,
 * offline as a rule, the next start tries once more.
 */
export async function finishInterruptedLogin(): Promise<void> {
  if (id(getState()) || !(await unfinishedLogin.isNoted())) return;
  // One pair of two is no login.
  if (!tokens.hasTokens()) return tokens.clearTokens();
  const isSameSession = inThisSession();
  await loadUser(isSameSession);
  if (!isSameSession()) return;
  if (hasCompleteProfile()) takeInMember();
  await keepMember();
}
