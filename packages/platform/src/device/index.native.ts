import * as Application from 'expo-application';
import * as Cellular from 'expo-cellular';
import * as Phone from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';
import { Platform } from 'react-native';
import type { Device } from './types';

/** Every request carries it. The system may not know it before the phone is unlocked for the first time. */
let vendorId: string | null = null;

export const device: Device = {
  os: Platform.OS === 'android' ? 'android' : 'ios',
  osName: Phone.osName ?? '',
  osVersion: Phone.osVersion ?? '',
  apiLevel: Phone.platformApiLevel ?? undefined,
  model: Phone.modelName ?? '',
  modelId: Phone.modelId ?? Phone.designName ?? '',
  manufacturer: Phone.manufacturer ?? '',
  isTablet: Phone.deviceType === Phone.DeviceType.TABLET,
  isEmulator: !Phone.isDevice,
  appName: Application.applicationName ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  bundleId: Application.applicationId ?? '',
  // The person may change these while the app runs.
  get timeZone() {
    return getCalendars()[0].timeZone ?? 'UTC';
  },
  get locale() {
    return getLocales()[0].languageTag;
  },
  get region() {
    return getLocales()[0].regionCode ?? undefined;
  },
  async simCountry() {
    const country = await Cellular.getIsoCountryCodeAsync();
    // iOS no longer tells, and says "--".
    return country && /^[a-z]{2}$/i.test(country) ? country.toUpperCase() : undefined;
  },
  async carrier() {
    // iOS no longer tells.
    return Platform.OS === 'android' ? (await Cellular.getCarrierNameAsync()) || undefined : undefined;
  },
  async uniqueId() {
    if (Platform.OS === 'android') return Application.getAndroidId();
    vendorId ??= await Application.getIosIdForVendorAsync();
    return vendorId ?? 'unknown';
  },
};
