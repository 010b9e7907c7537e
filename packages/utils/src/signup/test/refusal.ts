import { AxiosError } from 'axios';
import type { LoginFailure } from '#/wire/src/users';

/** How a request fails that the service refuses; without a reason, no answer came. */
export function refusal(reason?: LoginFailure): AxiosError {
  return Object.assign(new AxiosError('The request failed'), { response: reason && { data: reason } });
}
