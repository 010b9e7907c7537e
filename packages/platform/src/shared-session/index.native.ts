import type { SharedSession } from './types';

/** A phone runs the app once. */
export const sharedSession: SharedSession = {
  end() {},
  isOver: () => false,
  onEnd: () => ({ remove() {} }),
};
