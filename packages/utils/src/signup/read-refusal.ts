import { isAxiosError } from 'axios';
import type { LoginFailure } from '#/wire/src/users';

/** Stands for the service's own codes when no answer came: the phone is offline, or the service is down. */
export const NO_ANSWER = 'no_answer';

/** Why a request of the sign-up or login failed, as far as the service told. */
export function readRefusal(error: unknown): Partial<LoginFailure> {
  if (!isAxiosError<LoginFailure>(error)) return {};
  return error.response ? { ...error.response.data } : { error: NO_ANSWER };
}
