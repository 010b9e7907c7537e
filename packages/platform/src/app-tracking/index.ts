import type { AppTracking } from './types';

export const appTracking: AppTracking = {
  isGranted: async () => true,
  request: async () => true,
};
