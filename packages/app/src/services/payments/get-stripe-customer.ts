import { api } from '#/drelmpy-http-api-client/src/api';
import { getRefusal } from '#/http-client/src/get-status';
import { createLogger } from '#/utils/src/logging/create-logger';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import type { Customer } from '#/wire/src/payments';
import { identity } from '../../api/identity';
import { tokens } from '../../utils/encryption-manager/tokens';

const log = createLogger('app/src/services/payments/get-stripe-customer');

/** The member at the card processor, who is made known there when they are not; null when that fails. */
export async function getStripeCustomer(): Promise<Customer | null> {
  try {
    return await getCustomer();
  } catch (error) {
    log.error('getCustomer error:', error);
    return null;
  }
}

async function getCustomer(): Promise<Customer> {
  try {
    return await api.getOrCreateStripeCustomer(getIdentityToken());
  } catch (error) {
    if (!asksForNewIdentity(error)) throw error;
    await identity.updateIdentityToken();
    return api.getOrCreateStripeCustomer(getIdentityToken());
  }
}

export const getIdentityToken = () =>
  shouldUseAccountsInsteadOfIdentity() ? '' : (tokens.getIdentityTokens().accessToken ?? '');

function asksForNewIdentity(error: unknown): boolean {
  return Boolean(getRefusal(error).refreshIdentity);
}
