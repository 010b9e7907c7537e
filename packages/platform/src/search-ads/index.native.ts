import { NativeModules } from 'react-native';
import type { SearchAds } from './types';

const module: { getAdsAttribution(): Promise<Record<string, unknown> | null> } | undefined =
  NativeModules.SearchAdsAttribution;

export const searchAds: SearchAds = {
  isAvailable: !!module,
  getAttribution: async () => (await module?.getAdsAttribution()) ?? null,
};
