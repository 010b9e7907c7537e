import type { Device } from './types';

type Facts = Omit<Device, 'simCountry' | 'carrier' | 'uniqueId'>;

const iPhone: Facts = {
  os: 'ios',
  osName: 'iOS',
  osVersion: '18.5',
  apiLevel: undefined,
  model: 'iPhone 16',
  modelId: 'iPhone17,3',
  manufacturer: 'Apple',
  isTablet: false,
  isEmulator: false,
  appName: 'Zelk',
  appVersion: '1.0.0',
  buildNumber: '1',
  bundleId: 'invalid.zelk.redurivore',
  timeZone: 'America/New_York',
  locale: 'en-US',
  region: 'US',
};

export const fakeDevice = {
  simCountry: undefined as string | undefined,
  carrier: undefined as string | undefined,
  uniqueId: '5b0f2c1e-6f0b-4f57-8f3e-0d6f2f2a9c11',
  /** Turns the phone into another one: `fakeDevice.become({ os: 'android', apiLevel: 22 })`. */
  become(facts: Partial<Facts>) {
    Object.assign(device, facts);
  },
  reset() {
    Object.assign(device, iPhone);
    fakeDevice.simCountry = undefined;
    fakeDevice.carrier = undefined;
  },
};

export const device: Device = {
  ...iPhone,
  simCountry: async () => fakeDevice.simCountry,
  carrier: async () => fakeDevice.carrier,
  uniqueId: async () => fakeDevice.uniqueId,
};
