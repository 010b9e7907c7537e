import { createHttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/api/eligibility');

const client = createHttpClient({
  baseUrl: configuration.get('ZELK_ELIGIBILITY_URL'),
  tokenProvider: {
    getToken: () => Container.getInstance(Ids.TokenProvider).getToken(),
    refresh: () => Container.getInstance(Ids.TokenProvider).refresh(),
  },
});

/** What the member's insurer covers. */
export interface Eligibility {
  eligibleForCoverage?: boolean;
  coverageDetails?: { payer?: { alias: string }; flags?: string[] };
}

/** Whether the member is covered at all; a service that fails says no. */
export async function isEligible(use_cache: boolean): Promise<boolean> {
  try {
    const { data } = await client.post<{ status?: string }>('/api/v1/eligibility', { use_cache });
    return data.status === 'active';
  } catch (error) {
    log.warn('The eligibility is unknown', error);
    return false;
  }
}

/** Whether the product's care is covered; a service that fails says no. */
export async function isEligibleV5(memberId: string | undefined): Promise<boolean> {
  return (await getEligibility(memberId))?.eligibleForCoverage ?? false;
}

/** Null when the service fails. */
export async function getEligibility(member_id?: string): Promise<Eligibility | null> {
  try {
    return (await client.get<Eligibility>('/api/v5/eligibility', { params: { member_id } })).data;
  } catch (error) {
    log.warn('The eligibility is unknown', error);
    return null;
  }
}
