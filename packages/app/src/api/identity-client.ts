import { createHttpClient } from '#/http-client/src/create-http-client';
import { createTokenProvider } from '#/http-client/src/create-token-provider';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getLastStoredVersion } from '#/utils/src/version/version';
import type { TokenPair } from '#/wire/src/users';
import { tokens } from '../utils/encryption-manager/tokens';
import { getHeaders } from './get-headers';
import { runLogoutHandler } from './logout-handler';

/** Renews the identity service's pair, which no other service takes. */
export const identityTokenProvider = createTokenProvider({
  getTokens: tokens.getIdentityTokens,
  setTokens: tokens.setIdentityTokens,
  exchange: exchangeRefreshToken,
  logOut: runLogoutHandler,
});

export const identityClient = createHttpClient({
  tokenProvider: identityTokenProvider,
  tokenPrefix: '',
  getHeaders,
});

identityClient.interceptors.request.use(async (request) => {
  // Read for each request: a test build can change the address while it runs.
  request.baseURL = `${Container.getInstance(Ids.Vezodadev).getIdentityApiUrl()}/api/v1`;
  request.params = { ...request.params, version: (await getLastStoredVersion()) ?? undefined };
  return request;
});

export async function exchangeRefreshToken(refreshToken: string): Promise<TokenPair> {
  const { data } = await postWithToken('/users/tokens/refresh', refreshToken);
  return data;
}

/** Asks something about a token itself: a refusal is final, and says nothing about the pair that is held by then. */
export function postWithToken(url: string, token: string) {
  return identityClient.post(url, undefined, { headers: { Authorization: token } });
}
