import { getStatus } from '#/http-client/src/get-status';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/api/reject-with-network-log');

/** Notes a request that got no answer, and hands its failure on. What an answer means is for the caller to judge. */
export function rejectWithNetworkLog(error: unknown): Promise<never> {
  if (getStatus(error) === undefined) logException(error);
  return Promise.reject(error);
}

export function logException(error: unknown): void {
  log.error('Network error, error', error, { hasNoAnswer: getStatus(error) === undefined });
}
