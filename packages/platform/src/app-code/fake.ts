import { Listeners } from '../listeners';
import type { AppCode } from './types';

const listeners = new Listeners<void>();

export const fakeAppCode = {
  /** By itself, or because the member asked for it. */
  reloads: 0,
  /** This release was opened by such a reload. */
  wasReloaded: false,
  hasTypedText: false,
  goes: () => listeners.emit(),
};

export const appCode: AppCode = {
  onGone: (listener) => listeners.add(listener),
  reload() {
    fakeAppCode.reloads += 1;
  },
  reloadOnce() {
    if (!fakeAppCode.wasReloaded && fakeAppCode.reloads === 0) appCode.reload();
    return !fakeAppCode.wasReloaded;
  },
  hasTypedText: () => fakeAppCode.hasTypedText,
};
