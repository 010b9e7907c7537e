export interface Device {
  os: 'ios' | 'android' | 'web';
  osName: string;
  osVersion: string;
  apiLevel: number | undefined;
  model: string;
  /** The maker's own name for the model, "iPhone17,3". */
  modelId: string;
  manufacturer: string;
  isTablet: boolean;
  isEmulator: boolean;
  appName: string;
  appVersion: string;
  buildNumber: string;
  bundleId: string;
  /** IANA name, "Europe/Paris". */
  timeZone: string;
  /** BCP 47 tag of the phone's first language, "en-US". */
  locale: string;
  /** Two-letter country of the region setting. */
  region: string | undefined;
  /** Country of the SIM card; absent where there is none or the system does not tell. */
  simCountry(): Promise<string | undefined>;
  /** Name of the mobile network; absent without a SIM card, and where the system does not tell. */
  carrier(): Promise<string | undefined>;
  /** Stable for this installation. */
  uniqueId(): Promise<string>;
}
