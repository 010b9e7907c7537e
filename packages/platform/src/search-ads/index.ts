import type { SearchAds } from './types';

export const searchAds: SearchAds = {
  isAvailable: false,
  getAttribution: async () => null,
};
