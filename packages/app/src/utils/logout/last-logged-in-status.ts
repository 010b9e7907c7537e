import { keyValueStore } from '#/platform/src/key-value-store';

const LOGGED_IN_STATUS = 'LOGGED_IN_STATUS';

let status: string = 'LOGGED_OUT';

/** Read once a start. */
export async function loadLastLoggedInStatus(): Promise<void> {
  status = (await keyValueStore.getItem(LOGGED_IN_STATUS)) ?? status;
}

/** Holds at once; the promise is that of its storing. */
export function setLastLoggedInStatus(next: 'LOGGED_IN' | 'LOGGED_OUT'): Promise<void> {
  status = next;
  return keyValueStore.setItem(LOGGED_IN_STATUS, next);
}

/** Whether the member had logged in and not out again when the app was last used. */
export const wasLoggedIn = (): boolean => status === 'LOGGED_IN';
