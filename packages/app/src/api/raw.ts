import type { AxiosRequestConfig } from 'axios';
import { createHttpClient } from '#/http-client/src/create-http-client';
import { fieldsOf } from '#/utils/src/fields-of';
import { rejectWithNetworkLog } from './reject-with-network-log';

/** Neither tokens nor common headers: these addresses are not the product's own. */
const client = createHttpClient({});
client.interceptors.response.use(undefined, rejectWithNetworkLog);
const asText = { responseType: 'text', headers: { 'Content-Type': 'text/plain' } } as const;

/** Nothing in the app calls it yet. */
export const raw = {
  getJson: async <Body>(address: string): Promise<Body> => (await client.get<Body>(address)).data,

  getText: async (address: string): Promise<string> => (await client.get<string>(address, asText)).data,

  /** Where the address leads to after all redirects; null when the platform does not tell. */
  async getResponseUrl(address: string): Promise<string | null> {
    const request = fieldsOf((await client.get<string>(address, asText)).request);
    const leadsTo = request.responseURL ?? fieldsOf(request.res).responseUrl;
    return typeof leadsTo === 'string' ? leadsTo : null;
  },

  postJson: async <Body>(address: string, options: AxiosRequestConfig): Promise<Body> =>
    (await client.request<Body>({ ...options, method: 'post', url: address })).data,
};
