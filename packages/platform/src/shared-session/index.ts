import { Listeners } from '../listeners';
import type { SharedSession } from './types';

/** In the storage of all tabs: names the login that they share. */
const NAME = 'shared-session';

const listeners = new Listeners<void>();
let own = localStorage.getItem(NAME);

// A browser tells the other tabs alone.
window.addEventListener('storage', () => {
  if (sharedSession.isOver()) listeners.emit();
});

export const sharedSession: SharedSession = {
  end() {
    own = crypto.randomUUID();
    localStorage.setItem(NAME, own);
  },
  // Without a name the storage was emptied, which ends nobody's login.
  isOver: () => ![own, null].includes(localStorage.getItem(NAME)),
  onEnd: (listener) => listeners.add(listener),
};
