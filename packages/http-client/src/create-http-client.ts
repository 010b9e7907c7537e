import axios, { type AxiosInstance } from 'axios';
import type { TokenProvider } from '#/services/src/contracts/token-provider';
import { authorize } from './authorize';
import { withoutSecrets } from './without-secrets';

export type HttpClient = AxiosInstance;

export interface ClientSettings {
  /** Left out where each request names its own. */
  baseUrl?: string;
  /** Left out for addresses that must not see a token. */
  tokenProvider?: TokenProvider;
  /** What stands before the token; a service that takes it bare wants nothing there. */
  tokenPrefix?: string;
  /** Asked anew for each request; its values win over headers of the same name in any spelling. */
  getHeaders?: () => Promise<Record<string, string>>;
}

const TIME_OUT = 30_000;

/** The one kind of client on which every service of the app rests. */
export function createHttpClient({ baseUrl, tokenProvider, tokenPrefix, getHeaders }: ClientSettings): HttpClient {
  const client = axios.create({
    baseURL: baseUrl,
    timeout: TIME_OUT,
    // A list is written as its key repeated, without brackets.
    paramsSerializer: { indexes: null },
    ...(tokenProvider && { adapter: authorize(tokenProvider, tokenPrefix) }),
  });
  if (getHeaders) {
    client.interceptors.request.use(async (request) => {
      request.headers.set(await getHeaders());
      return request;
    });
  }
  client.interceptors.response.use(undefined, (error) => Promise.reject(withoutSecrets(error)));
  return client;
}
