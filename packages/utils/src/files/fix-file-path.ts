import { device } from '#/platform/src/device';

/** Nothing in the app calls it yet. iOS reads files by their bare path. */
export function fixFilePath(path: string): string {
  return device.os === 'ios' ? path.replace(/^file:\/\//, '') : path;
}
