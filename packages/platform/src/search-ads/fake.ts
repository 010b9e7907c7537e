import type { SearchAds } from './types';

export const fakeSearchAds = { attribution: null as Record<string, unknown> | null };

export const searchAds: SearchAds = {
  isAvailable: true,
  getAttribution: async () => fakeSearchAds.attribution,
};
