import { resetAtLogout } from '#/utils/src/async/session-scope';
import { keepUnfinished, PAYMENTS, readAllUnfinished } from '#/utils/src/unfinished';
import type { Payment } from './payment';

/** A payment that was sent and has no answer yet. It may have been made all the same. */
export type Attempt = Payment & {
  key: string;
  since: number;
  /** The member was told that there is no answer, and decides themselves whether it is sent again. */
  isLeft?: boolean;
};

/** In milliseconds. A payment service may forget a key after that. */
const KEY_LIFETIME = 24 * 60 * 60 * 1000;

/**
 * In milliseconds. Safari fails the requests of a page that is being left, as in a reload, and lets the page go on until the
 * next one arrives. Nobody has read of the failure by then.
 */
const TIME_TO_READ = 2000;

const FOLDER = `${PAYMENTS}attempts/`;

/** Also kept here, for a device that can't store anything. */
const attempts = new Map<string, Attempt>();

resetAtLogout(() => attempts.clear());

/** Also those that were made before the app was closed, or in another tab. */
export async function getAttempts(): Promise<Attempt[]> {
  const stored = await readAllUnfinished<Attempt>(FOLDER);
  const known = new Map([...stored.map((attempt) => [attempt.key, attempt] as const), ...attempts]);
  return [...known.values()].filter(({ since }) => Date.now() - since < KEY_LIFETIME);
}

export function keepAttempt(attempt: Attempt): void {
  attempts.set(attempt.key, attempt);
  keepUnfinished(FOLDER + attempt.key, attempt);
}

/** The member is told that there is no answer. The device hears of it once they can have read that. */
export function leaveAttempt(attempt: Attempt): void {
  const left: Attempt = { ...attempt, isLeft: true };
  attempts.set(left.key, left);
  setTimeout(() => attempts.get(left.key) === left && keepAttempt(left), TIME_TO_READ);
}

/** What became of it is known. */
export function forgetAttempt({ key }: Attempt): void {
  attempts.delete(key);
  keepUnfinished(FOLDER + key, undefined);
}
