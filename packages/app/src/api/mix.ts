import { jwtDecode } from 'jwt-decode';
import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import type { Homepage } from '#/wire/src/home';
import type { AccessTokenClaims, IdentityUser, User } from '#/wire/src/users';
import { tokens } from '../utils/encryption-manager/tokens';
import { getEligibility } from './eligibility';
import { identity } from './identity';

const log = createLogger('app/src/api/mix');

/** Answers that take more than one service, and reads that may fail without anybody being told. */
export const mix = {
  /** The logged-in user and how they log in; the latter is absent when the accounts service keeps it and knows none. */
  async fetchUserAsync(): Promise<{ identity?: IdentityUser; user: User }> {
    const { accessToken } = tokens.getAccountsTokens();
    if (!accessToken) throw new Error('no token found');
    const userId = jwtDecode<AccessTokenClaims>(accessToken).identity;
    const login = shouldUseAccountsInsteadOfIdentity() ? await readProfile(userId) : await identity.getUser();
    return { identity: login, user: await api.getUser() };
  },

  async getHomepage(): Promise<Homepage | null> {
    try {
      return await api.getHomepage();
    } catch (error) {
      log.error('The home page can not be read', error);
      return null;
    }
  },

  getEligibility,
};

/** A profile that can't be read comes as an empty one. So does a guest's, whose password the service takes for granted. */
async function readProfile(userId: string): Promise<IdentityUser | undefined> {
  const profile = await accountsService.getUserProfileAsIdentity(userId);
  return profile.login_email || profile.unverified_login_email || profile.login_phone ? profile : undefined;
}
