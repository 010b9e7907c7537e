import { AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { defineClient } from '#/http-client/src/define-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { Payer } from '#/wire/src/payments';

const client = defineClient('eligibility client', ({ interceptors }) => {
  interceptors.request.use(tokenInterceptor);
});

export const initEligibilityClient = client.init;

/** The service that knows what an insurance covers. */
export const getApi = client.getApi;

/** The request with the member's present token. The client renews one that the service refuses. */
export async function tokenInterceptor(request: InternalAxiosRequestConfig): Promise<InternalAxiosRequestConfig> {
  const token = await Container.getInstance(Ids.TokenProvider).getToken();
  return { ...request, headers: new AxiosHeaders(request.headers).set('Authorization', token && `Bearer ${token}`) };
}

/** The insurers that an edition works with. */
export async function getPayers(providerNetwork: string): Promise<Payer[]> {
  return (await getApi().get<Payer[]>('/api/v2/payers', { params: { providerNetwork } })).data;
}
