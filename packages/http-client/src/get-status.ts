import { isAxiosError } from 'axios';

/** Status of the answer that a request failed with; absent when no answer came. */
export function getStatus(error: unknown): number | undefined {
  return isAxiosError(error) ? error.response?.status : undefined;
}
