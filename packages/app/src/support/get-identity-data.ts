import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import type { IdentityUser } from '#/wire/src/users';
import { identity } from '../api/identity';
import { getState } from '../store/store-holder';
import { getUnsureLogin } from '../store/user/user-selectors';

/** How the user logs in, from whichever service keeps it. The accounts service answers a failure with an empty record. */
export async function getIdentityData(): Promise<IdentityUser> {
  if (!shouldUseAccountsInsteadOfIdentity()) return identity.getUser();
  const profile = await accountsService.getUserProfileAsIdentity(Container.getInstance(Ids.UserProvider).userId);
  if (profile.login_email || profile.unverified_login_email) return profile;
  // It may name no address before that is confirmed, and a mistyped one has to be seen to be corrected.
  return { ...profile, unverified_login_email: getUnsureLogin(getState()) };
}
