import { random } from '#/platform/src/random';
import { resetAtLogout } from '#/utils/src/async/session-scope';

/** Ties the search requests of one look-up, and the chat that it leads to, together. */
export interface SearchSession {
  id: string;
}

let current: SearchSession | undefined;

resetAtLogout(() => {
  current = undefined;
});

export function createSearchSession(): SearchSession {
  current = { id: random.uuid() };
  return current;
}

/** Nothing before the first search; requests then leave the field out. */
export function getSearchSession(): SearchSession | undefined {
  return current;
}
