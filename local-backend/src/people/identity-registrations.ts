import { randomUUID } from 'node:crypto';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';

/** Tokens of identity users that no user of the main backend has claimed yet. */
const waiting = seeded(() => new Set<string>());

export function registerIdentity(): string {
  const token = randomUUID();
  waiting.current.add(token);
  return token;
}

export function claimIdentity(token: string | undefined): void {
  if (!token || !waiting.current.delete(token)) refuse(400, 'not_valid');
}
