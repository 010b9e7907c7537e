import type { AxiosAdapter, InternalAxiosRequestConfig } from 'axios';
import type { TokenProvider } from '#/services/src/contracts/token-provider';
import { CancelledError } from '#/utils/src/async/cancelled-error';
import { getStatus } from './get-status';
import { NoRefreshTokenError } from './no-refresh-token-error';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** A refusal of this request neither refreshes the token nor repeats the request. */
    skipAuthRefresh?: boolean;
    /** False: the request goes without the provider's token. */
    authorizationRequired?: boolean;
  }
  interface InternalAxiosRequestConfig {
    /** Whether the session in which the request was made still lasts. */
    isSameSession?: () => boolean;
  }
}

/**
 * Sends requests with the provider's present token. One that is refused for it goes once more with a new token. Neither
 * happens once somebody has logged out: the next member's token must not carry the last one's request. Whoever reads that
 * their login has expired needs no other failure on top of it.
 */
export function authorize(send: AxiosAdapter, provider: TokenProvider, prefix = 'Bearer '): AxiosAdapter {
  const sendWith = (token: string | undefined, request: InternalAxiosRequestConfig) => {
    if (token) request.headers.set('Authorization', prefix + token);
    else request.headers.delete('Authorization');
    return send(request);
  };

  return async (request) => {
    if (request.authorizationRequired === false || hasOwnAuthorization(request)) return send(request);

    const isOver = () => request.isSameSession?.() === false;
    const token = await provider.getToken();
    if (isOver()) throw new CancelledError();
    try {
      return await sendWith(token, request);
    } catch (error) {
      if (getStatus(error) !== 401 || request.skipAuthRefresh || !token) throw error;
      const newToken = await getNewToken(provider, token).catch((failure) => {
        throw isOver() ? new CancelledError() : failure;
      });
      if (isOver()) throw new CancelledError();
      if (!newToken) throw error;
      return sendWith(newToken, request);
    }
  };
}

/** A caller's bearer token may be out of date and is replaced; anything else, such as a refresh token, is meant. */
function hasOwnAuthorization({ headers }: InternalAxiosRequestConfig): boolean {
  const own = headers.get('Authorization');
  return typeof own === 'string' && own !== '' && !own.startsWith('Bearer ');
}

/**
 * A refusal that arrives after another request's refresh finds the new token already there. Rejects with the error of
 * a refresh that failed: a lost connection must not look like a refused member.
 */
async function getNewToken(provider: TokenProvider, refused: string): Promise<string | undefined> {
  const present = await provider.getToken();
  if (present !== refused) return present;
  const refreshed = await provider.refresh();
  if (typeof refreshed === 'string') return refreshed;
  if (!refreshed || refreshed instanceof NoRefreshTokenError) return undefined;
  throw refreshed;
}
