import { withoutIds } from '#/utils/src/logging/describe-error';
import { isPlainObject } from './is-plain-object';

const ADDRESS = /\b([a-z][a-z\d+.-]{1,30}:\/\/)(?:[^/?#\s]*@)?([^/?#\s]*)(\S*)/gi;

/**
 * Addresses name members, chats and files, and some sign whoever opens them in. An event keeps where they lead and
 * loses ids and query: "https://app.example.com/chats/64ab12?code=1234" becomes "https://app.example.com/chats/…".
 */
export function hideIdsInAddresses<Value>(value: Value): Value;
export function hideIdsInAddresses(value: unknown): unknown {
  if (typeof value === 'string') {
    return value.replace(ADDRESS, (_, scheme: string, host: string, path: string) => scheme + host + withoutIds(path));
  }
  if (Array.isArray(value)) return value.map(hideIdsInAddresses);
  if (!isPlainObject(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, hideIdsInAddresses(field)]));
}
