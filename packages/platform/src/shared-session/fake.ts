import { Listeners } from '../listeners';
import type { SharedSession } from './types';

const listeners = new Listeners<void>();

export const fakeSharedSession = {
  isOver: false,
  isOpenElsewhere: false,
  /** How often this tab has had the others start anew. */
  changes: 0,
  /** Another tab logs out, or in. */
  endElsewhere() {
    fakeSharedSession.isOver = true;
    listeners.emit();
  },
  reset() {
    fakeSharedSession.isOver = false;
    fakeSharedSession.isOpenElsewhere = false;
    fakeSharedSession.changes = 0;
  },
};

export const sharedSession: SharedSession = {
  change() {
    if (!fakeSharedSession.isOver) fakeSharedSession.changes += 1;
  },
  isOver: () => fakeSharedSession.isOver,
  onEnd: (listener) => listeners.add(listener),
  holdOthers: () => () => {},
  settled: async () => {},
  opensBesideOthers: async () => fakeSharedSession.isOpenElsewhere,
  continueAfterReload() {},
};
