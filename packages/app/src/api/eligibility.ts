import { getApi } from '#/payments/src/api/eligibility-api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getState } from '../store/store-holder';

const log = createLogger('app/src/api/eligibility');

/** What the member's insurer covers. */
export interface Eligibility {
  eligibleForCoverage?: boolean;
  coverageDetails?: { payer?: { alias: string }; flags?: string[] };
}

/** Whether the member is covered at all; a service that fails says no. */
export function isEligible(use_cache: boolean): Promise<boolean> {
  return ask(false, async () => {
    const { data } = await getApi().post<{ status?: string }>('/api/v1/eligibility', { use_cache });
    return data.status === 'active';
  });
}

/** Whether the product's care is covered; a service that fails says no. */
export function isEligibleV5(): Promise<boolean> {
  return ask(false, async () => (await fetchEligibility(getState().user.member_id)).eligibleForCoverage ?? false);
}

/** The account holder's; null when the service fails. */
export function getEligibility(): Promise<Eligibility | null> {
  return ask<Eligibility | null>(null, fetchEligibility);
}

async function fetchEligibility(member_id?: string): Promise<Eligibility> {
  return (await getApi().get<Eligibility>('/api/v5/eligibility', { params: { member_id } })).data;
}

async function ask<Answer>(unknown: Answer, question: () => Promise<Answer>): Promise<Answer> {
  try {
    return await question();
  } catch (error) {
    log.warn('The eligibility is unknown', error);
    return unknown;
  }
}
