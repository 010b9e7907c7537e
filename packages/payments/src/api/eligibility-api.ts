import { defineClient } from '#/http-client/src/define-client';
import type { Payer } from '#/wire/src/payments';

const client = defineClient('eligibility client');

export const initEligibilityClient = client.init;

/** The service that knows what an insurance covers. */
export const getApi = client.getApi;

/** The insurers that an edition works with. */
export async function getPayers(providerNetwork: string): Promise<Payer[]> {
  return (await getApi().get<Payer[]>('/api/v2/payers', { params: { providerNetwork } })).data;
}
