import Constants from 'expo-constants';
import * as Machine from 'expo-device';
import { buildConfiguration } from '../configuration';
import type { Device } from './types';

const ID = 'device-id';

export const device: Device = {
  os: 'web',
  osName: Machine.osName ?? '',
  osVersion: Machine.osVersion ?? '',
  apiLevel: undefined,
  model: Machine.modelName ?? '',
  modelId: '',
  manufacturer: Machine.manufacturer ?? '',
  isTablet: Machine.deviceType === Machine.DeviceType.TABLET,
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
    return new Intl.Locale(navigator.language).region;
  },
  simCountry: async () => undefined,
  async uniqueId() {
    const id = localStorage.getItem(ID) ?? crypto.randomUUID();
    localStorage.setItem(ID, id);
    return id;
  },
};
