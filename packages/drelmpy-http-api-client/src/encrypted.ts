import type { HttpClient } from '#/http-client/src/create-http-client';
import { type Path, path } from '#/http-client/src/path';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';

/** An id that travels encrypted. It stands in the path as "{e:id}" until the request is sent. */
export function encrypted(id: string): Path {
  const { url, route } = path`${id}`;
  return { url: `{e:${url}}`, route };
}

const MARKED_IDS = /\{e:([^}]*)\}/g;

/** Where a member's own paths begin; without an id they are the account holder's. */
export const member = (id: string | undefined) => (id ? path`/api/v2/members/${encrypted(id)}` : path`/api/v2`);

/** Puts the encrypted form in place of every marked id. Ids stay as they are while the backend has no key. */
export function encryptMarkedIds(client: HttpClient): void {
  let encrypt: ((id: string) => string) | undefined;
  const fetchKey = oneRunAtATime(async () => {
    const { data: publicKey } = await client.get<string | undefined>('/pubkey');
    if (!publicKey) return undefined;
    // The routine is large, and of no use before the first id.
    const { createIdCipher } = await import('./create-id-cipher');
    return createIdCipher(publicKey);
  });

  client.interceptors.request.use(async (request) => {
    for (const [mark, id = ''] of request.url?.matchAll(MARKED_IDS) ?? []) {
      encrypt ??= await fetchKey();
      request.url = request.url?.replace(mark, encrypt?.(decodeURIComponent(id)) ?? id);
    }
    return request;
  });
}
