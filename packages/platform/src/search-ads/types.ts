/** Which store advertisement led to the installation; the app's own native module on iOS tells. */
export interface SearchAds {
  isAvailable: boolean;
  getAttribution(): Promise<Record<string, unknown> | null>;
}
