import { isAxiosError } from 'axios';
import { describeError } from '#/utils/src/logging/describe-error';

/**
 * A failed request carries its tokens, codes and answers in these fields. Callers go on reading them, but whoever
 * prints, copies or serialises the error gets a description without them.
 */
const FIELDS_WITH_SECRETS = ['config', 'request', 'response'] as const;

export function withoutSecrets(error: unknown): unknown {
  if (!isAxiosError(error)) return error;
  for (const field of FIELDS_WITH_SECRETS) {
    Object.defineProperty(error, field, { value: error[field], enumerable: false, configurable: true });
  }
  return Object.defineProperty(error, 'toJSON', { value: () => describeError(error), configurable: true });
}
