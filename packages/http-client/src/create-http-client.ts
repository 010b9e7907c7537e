import axios, { type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';
import { isAddress } from '#/platform/src/requests/is-address';
import type { TokenProvider } from '#/services/src/contracts/token-provider';
import { inThisSession } from '#/utils/src/async/session-scope';
import { learnServiceTime } from '#/utils/src/dates/service-time';
import { authorize } from './authorize';
import { readBody } from './read-body';
import { withoutSecrets } from './without-secrets';

export type HttpClient = AxiosInstance;

export interface ClientSettings {
  /** Left out where each request names its own. */
  baseUrl?: string;
  /** Left out for addresses that must not see a token. */
  tokenProvider?: TokenProvider;
  /** What stands before the token; a service that takes it bare wants nothing there. */
  tokenPrefix?: string;
  /** Asked anew each time a request is sent; its values win over headers of the same name in any spelling. */
  getHeaders?: () => Promise<Record<string, string>>;
  /** Sees every request as it goes out. */
  onCall?: (request: InternalAxiosRequestConfig) => void;
}

const TIME_OUT = 30_000;

/** A service that the build names no address for fails: a browser would ask the app's own host instead. */
function requireAddress({ baseURL, url }: InternalAxiosRequestConfig): void {
  if (!isAddress(url) && !isAddress(baseURL)) throw new Error('The service has no address');
}

/** The one kind of client on which every service of the app rests. `prepare` adds what a service needs of its own. */
export function createHttpClient(settings: ClientSettings, prepare?: (client: HttpClient) => void): HttpClient {
  const { baseUrl, tokenProvider, tokenPrefix, getHeaders, onCall } = settings;

  async function send(request: InternalAxiosRequestConfig) {
    requireAddress(request);
    if (getHeaders) request.headers.set(await getHeaders());
    onCall?.(request);
    return axios.getAdapter(axios.defaults.adapter)(request);
  }

  const client = axios.create({
    baseURL: baseUrl,
    timeout: TIME_OUT,
    // A list is written as its key repeated, without brackets.
    paramsSerializer: { indexes: null },
    transformResponse: readBody,
    adapter: tokenProvider ? authorize(send, tokenProvider, tokenPrefix) : send,
  });
  prepare?.(client);
  // Interceptors run from the last one on, so nothing that the others wait for can delay this.
  client.interceptors.request.use((request) => Object.assign(request, { isSameSession: inThisSession() }));
  client.interceptors.response.use(
    (response) => {
      if (response.config.method !== 'get') learnServiceTime(response.headers.date);
      return response;
    },
    (error) => Promise.reject(withoutSecrets(error)),
  );
  return client;
}
