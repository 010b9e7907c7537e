import { isAxiosError } from 'axios';
import { fieldsOf } from '#/utils/src/fields-of';

/** Status of the answer that a request failed with; absent when no answer came. */
export function getStatus(error: unknown): number | undefined {
  return isAxiosError(error) ? error.response?.status : undefined;
}

/** What a service said when it refused a request; nothing when no answer came. */
export function getRefusal(error: unknown): Record<string, unknown> {
  return isAxiosError(error) ? fieldsOf(error.response?.data) : {};
}

/** A service that is slow or has too much to do may take the same request later. */
const PASSING_FAILURES = [408, 429];

/** The service has turned the request down, and would do so again. */
export function isTurnedDown(error: unknown): boolean {
  const status = getStatus(error) ?? 0;
  return status >= 400 && status < 500 && !PASSING_FAILURES.includes(status);
}
