import { Listeners } from '../listeners';
import { pageStorage, tabStorage } from '../page-storage';
import type { SharedSession } from './types';

/** In the storage of all tabs: names the login that they share. */
const NAME = 'shared-session';
/** Locks, which a browser takes back from a tab that is closed. Old ones have none. */
const OPEN_TABS = 'open-tabs';
const LOGIN_CHANGES = 'login-changes';
/** In the tab's own storage. */
const CONTINUED = 'continued';

const locks: LockManager | undefined = navigator.locks;
const listeners = new Listeners<void>();
let own = pageStorage.getItem(NAME);

function tellOfEnd(): void {
  if (!sharedSession.isOver()) return;
  listeners.emit();
  listeners.clear();
}

// A browser tells the other tabs alone, and none that it shows again after the Back key.
window.addEventListener('storage', tellOfEnd);
window.addEventListener('pageshow', tellOfEnd);

export const sharedSession: SharedSession = {
  change() {
    if (sharedSession.isOver()) return;
    own = crypto.randomUUID();
    pageStorage.setItem(NAME, own);
  },
  // Without a name the storage was emptied, which ends nobody's login.
  isOver: () => ![own, null].includes(pageStorage.getItem(NAME)),
  onEnd(listener) {
    const subscription = listeners.add(listener);
    // It may have happened while the code was loading.
    if (sharedSession.isOver()) listener();
    return subscription;
  },
  holdOthers() {
    let letStart = () => {};
    const stored = new Promise<void>((resolve) => (letStart = resolve));
    // The latest login counts, and doesn't wait for one that it replaces.
    if (!sharedSession.isOver()) locks?.request(LOGIN_CHANGES, { steal: true }, () => stored).catch(() => {});
    return letStart;
  },
  async settled() {
    await locks?.request(LOGIN_CHANGES, { mode: 'shared' }, () => {}).catch(() => {});
  },
  async opensBesideOthers() {
    const isContinued = tabStorage.getItem(CONTINUED) !== null;
    tabStorage.removeItem(CONTINUED);
    if (!locks) return isContinued;
    const { held } = await locks.query().catch((): LockManagerSnapshot => ({}));
    const untilClosed = () => new Promise<never>(() => {});
    locks.request(OPEN_TABS, { mode: 'shared' }, untilClosed).catch(() => {});
    return isContinued || (held ?? []).some(({ name }) => name === OPEN_TABS);
  },
  continueAfterReload: () => void tabStorage.setItem(CONTINUED, 'true'),
};
