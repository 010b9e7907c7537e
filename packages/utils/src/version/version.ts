import { device } from '#/platform/src/device';
import { keyValueStore } from '#/platform/src/key-value-store';

const BUILD_VERSION = '@DRELM/BUILD_VERSION';

export function getVersion(): string {
  return device.appVersion;
}

/** The version that last entered the logged-in state; a difference to `getVersion` tells of an update. */
export function getLastStoredVersion(): Promise<string | null> {
  return keyValueStore.getItem(BUILD_VERSION);
}

export function setLastStoredVersion(version: string): Promise<void> {
  return keyValueStore.setItem(BUILD_VERSION, version);
}
