import { randomBytes, randomUUID } from 'node:crypto';

/** "chat-3f9a0c1e": short enough to read in the request log. */
export function newId(kind: string): string {
  return `${kind}-${randomUUID().slice(0, 8)}`;
}

/** Hexadecimal throughout, since the app cuts the code for support out of it. */
export function newUserId(): string {
  return randomBytes(12).toString('hex');
}
