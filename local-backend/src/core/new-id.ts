import { randomUUID } from 'node:crypto';

/** "chat-3f9a0c1e": short enough to read in the request log. */
export function newId(kind: string): string {
  return `${kind}-${randomUUID().slice(0, 8)}`;
}
