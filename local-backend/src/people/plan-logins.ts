import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { seeded } from '../core/seeded';
import type { Account } from './accounts';

type Purpose = 'login' | 'association';

/** Who has logged in at the health plan's pages, and what for. */
const logins = seeded(() => new Map<string, { userId: string; purpose: Purpose }>());

/** What the last page hands to the app as a proof. */
export function provePlanLogin({ user }: Account, purpose: Purpose): string {
  const proof = newId('plan');
  logins.current.set(proof, { userId: user._id, purpose });
  return proof;
}

/** A proof counts once, and only for what the page was opened for. Gives whose it is. */
export function acceptPlanLogin(proof = '', purpose: Purpose): string {
  const login = logins.current.get(proof);
  if (login?.purpose !== purpose) return refuse(403, 'not_valid');
  logins.current.delete(proof);
  return login.userId;
}
