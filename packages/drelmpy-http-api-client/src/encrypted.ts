import type { HttpClient } from '#/http-client/src/create-http-client';
import { PathPart } from '#/http-client/src/path';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { encryptId } from './encrypt-id';

/** An id that travels encrypted. It stands in the path as "{e:id}" until the request is sent. */
export const encrypted = (id: string) => new PathPart(`{e:${encodeURIComponent(id)}}`);

const MARKED_IDS = /\{e:([^}]*)\}/g;

/** Where a member's own paths begin; without an id they are the account holder's. */
export const member = (id: string | undefined) =>
  new PathPart(id ? `/api/v2/members/${encrypted(id).text}` : '/api/v2');

/** Puts the encrypted form in place of every marked id. Ids stay as they are while the backend has no key. */
export function encryptMarkedIds(client: HttpClient): void {
  let publicKey: string | undefined;
  const fetchPublicKey = oneRunAtATime(async () => (await client.get<string>('/pubkey')).data);

  client.interceptors.request.use(async (request) => {
    for (const [mark, id = ''] of request.url?.matchAll(MARKED_IDS) ?? []) {
      publicKey ||= await fetchPublicKey();
      const segment = publicKey ? encryptId(decodeURIComponent(id), publicKey) : id;
      request.url = request.url?.replace(mark, segment);
    }
    return request;
  });
}
