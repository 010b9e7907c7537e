import { createHttpClient } from '#/http-client/src/create-http-client';
import { createTokenProvider } from '#/http-client/src/create-token-provider';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createEventTokenRefresh, Emitter } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getLastStoredVersion } from '#/utils/src/version/version';
import type { TokenPair } from '#/wire/src/users';
import { tokens } from '../utils/encryption-manager/tokens';
import { runCallHook } from './call-hook';
import { getHeaders } from './get-headers';
import { runLogoutHandler } from './logout-handler';
import { rejectWithNetworkLog } from './reject-with-network-log';

const log = createLogger('app/src/api/identity-client');

/** Renews the identity service's pair, which no other service takes. */
export const identityTokenProvider = createTokenProvider({
  getTokens: tokens.getIdentityTokens,
  setTokens: tokens.setIdentityTokens,
  exchange: exchangeRefreshToken,
  logOut: runLogoutHandler,
  announce: (...outcome) => Emitter.emit(createEventTokenRefresh(getBaseUrl()), ...outcome),
});

export const identityClient = createHttpClient({
  tokenProvider: identityTokenProvider,
  tokenPrefix: '',
  getHeaders,
  onCall: runCallHook,
});

identityClient.interceptors.request.use(async (request) => {
  log.info('url from identity, breadcrumb');
  // Read for each request: a test build can change the address while it runs.
  request.baseURL = getBaseUrl();
  request.params = { ...request.params, version: (await getLastStoredVersion()) ?? undefined };
  return request;
});

identityClient.interceptors.response.use(undefined, rejectWithNetworkLog);

function getBaseUrl(): string {
  return `${Container.getInstance(Ids.Vezodadev).getIdentityApiUrl()}/api/v1`;
}

export async function exchangeRefreshToken(refreshToken: string): Promise<TokenPair> {
  const { data } = await postWithToken('/users/tokens/refresh', refreshToken);
  return data;
}

/** Asks something about a token itself: a refusal is final, and says nothing about the pair that is held by then. */
export function postWithToken(url: string, token: string) {
  return identityClient.post(url, undefined, { headers: { Authorization: token }, authorizationRequired: false });
}
