import { createTokenProvider } from '#/http-client/src/create-token-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { tokens } from '../utils/encryption-manager/tokens';
import { runLogoutHandler } from './logout-handler';

/** Gives every service but the identity service its token; the accounts service renews it. */
export const mainTokenProvider = createTokenProvider({
  getTokens: tokens.getAccountsTokens,
  setTokens: tokens.setAccountsTokens,
  exchange: accountsService.refreshTokens,
  logOut: runLogoutHandler,
});
