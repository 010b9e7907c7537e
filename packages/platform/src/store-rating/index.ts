import { isAvailableAsync, requestReview } from 'expo-store-review';
import type { StoreRating } from './types';

export const storeRating: StoreRating = {
  async request() {
    if (!(await isAvailableAsync())) return false;
    await requestReview();
    return true;
  },
};
