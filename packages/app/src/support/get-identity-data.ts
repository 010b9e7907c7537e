import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import type { IdentityUser } from '#/wire/src/users';
import { identity } from '../api/identity';

/** How the user logs in, from whichever service keeps it. The accounts service answers a failure with an empty record. */
export function getIdentityData(): Promise<IdentityUser> {
  return shouldUseAccountsInsteadOfIdentity()
    ? accountsService.getUserProfileAsIdentity(Container.getInstance(Ids.UserProvider).userId)
    : identity.getUser();
}
