import type { HttpClient } from '#/http-client/src/create-http-client';

/** The account services serve web pages too, and want to know from whom a request comes. */
export function markAsNative(client: HttpClient): void {
  client.defaults.params = { client: 'native' };
}
