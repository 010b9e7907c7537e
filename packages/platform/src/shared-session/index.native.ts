import type { SharedSession } from './types';

/** A phone runs the app once. */
export const sharedSession: SharedSession = {
  change() {},
  isOver: () => false,
  onEnd: () => ({ remove() {} }),
  holdOthers: () => () => {},
  settled: async () => {},
  opensBesideOthers: async () => false,
  continueAfterReload() {},
};
