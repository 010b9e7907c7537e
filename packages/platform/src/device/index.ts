/*
 * Describes the browser and the page's build in the same shape that the phones fill in. What the
 * user agent tells is read once, as the module loads; time zone, language and region are read anew
 * at each access.
 */
import Constants from 'expo-constants';
import { buildConfiguration } from '../configuration';
import { pageStorage } from '../page-storage';
import { readUserAgent } from './read-user-agent';
import type { Device } from './types';

const ID = 'device-id';

export const device: Device = {
  ...readUserAgent(navigator.userAgent, navigator.maxTouchPoints),
  os: 'web',
  apiLevel: undefined,
  modelId: '',
  isEmulator: false,
  appName: Constants.expoConfig?.name ?? '',
  appVersion: Constants.expoConfig?.version ?? '',
  buildNumber: '',
  bundleId: buildConfiguration.ZELK_BUNDLE_ID ?? '',
  get timeZone() {
    // The first requests name it, and `Intl` takes long to get ready.
    if (typeof Temporal !== 'undefined') return Temporal.Now.timeZoneId();
    return Intl.DateTimeFormat().resolvedOptions().timeZone;
  },
  get locale() {
    return navigator.language;
  },
  get region() {
    // "en-US" gives "US"; a bare "en" names no region and gives undefined.
    return new Intl.Locale(navigator.language).region;
  },
  simCountry: async () => undefined,
  carrier: async () => undefined,
  async uniqueId() {
    // The first call makes the id and stores it, and later calls find it there.
    const id = pageStorage.getItem(ID) ?? crypto.randomUUID();
    pageStorage.setItem(ID, id);
    return id;
  },
};
