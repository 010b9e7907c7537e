import type { AppCode } from './types';

/** A phone has it all. */
export const appCode: AppCode = {
  onGone: () => ({ remove() {} }),
  reload() {},
  reloadOnce: () => false,
  hasTypedText: () => false,
};
