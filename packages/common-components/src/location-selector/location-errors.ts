import type { TextKey } from '#/services/src/contracts/text-keys';

export const StandardGraphQLErrorCodes = {
  /** The query's result came back empty. */
  DEFAULT_ERROR: 'default_error',
} as const;

/** The failure value of a map query's result. */
export class ApiError extends Error {
  constructor(readonly code: string) {
    super(code);
  }
}

export interface LocationError {
  type: string;
  /** A content key. */
  message: TextKey | '';
}

export const EMPTY_ERROR: LocationError = { type: '', message: '' };

/** What to tell a member whose position could not be found. */
export function geocodeErrorProcessor(failure: unknown): LocationError {
  const isRefused =
    typeof failure === 'object' && failure !== null && 'message' in failure && failure.message === 'PERMISSION_DENIED';
  return isRefused
    ? { type: 'needs_permission', message: 'ipc.lab_search.geocode_permission_denied' }
    : { type: 'error', message: 'ipc.lab_search.default_geocode_error' };
}
