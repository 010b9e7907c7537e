import type { StoreRating } from './types';

export const fakeStoreRating = { isAvailable: true, requests: 0 };

export const storeRating: StoreRating = {
  async request() {
    fakeStoreRating.requests += 1;
    return fakeStoreRating.isAvailable;
  },
};
