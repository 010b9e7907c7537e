import type { AxiosResponseHeaders, InternalAxiosRequestConfig } from 'axios';
import { unreadableAnswer } from './unreadable-answer';

/**
 * Parses a JSON body and leaves any other text as it is; an empty one is nothing. A record that broke off fails the
 * request, and so does the page that a proxy or a hotel's network sends in the service's place: it would pass for the
 * receipt of what a member sent.
 */
export function readBody(
  this: InternalAxiosRequestConfig,
  body: unknown,
  _headers: AxiosResponseHeaders,
  status = 200,
): unknown {
  if (typeof body !== 'string' || this.responseType) return body;
  if (!body || body === '""') return undefined;
  try {
    return JSON.parse(body);
  } catch {
    if (status < 400 && /^\s*[<{[]/.test(body)) throw unreadableAnswer(this);
    return body;
  }
}
