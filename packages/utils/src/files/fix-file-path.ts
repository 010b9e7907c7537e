import { device } from '#/platform/src/device';

/** iOS reads files by their bare path. */
export function fixFilePath(path: string): string {
  return device.os === 'ios' ? path.replace(/^file:\/\//, '') : path;
}
