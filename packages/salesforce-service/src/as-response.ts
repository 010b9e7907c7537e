import type { AxiosResponse } from 'axios';

/** For operations whose callers get the whole response, with its status. */
export function asResponse<Body>(response: AxiosResponse<Body>): AxiosResponse<Body> {
  return response;
}
