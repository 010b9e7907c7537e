import { Listeners } from '../listeners';
import type { SharedSession } from './types';

const listeners = new Listeners<void>();

export const fakeSharedSession = {
  isOver: false,
  /** Another tab logs out. */
  endElsewhere() {
    fakeSharedSession.isOver = true;
    listeners.emit();
  },
  reset() {
    fakeSharedSession.isOver = false;
  },
};

export const sharedSession: SharedSession = {
  end() {},
  isOver: () => fakeSharedSession.isOver,
  onEnd: (listener) => listeners.add(listener),
};
