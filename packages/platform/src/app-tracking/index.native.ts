import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import type { AppTracking } from './types';

export const appTracking: AppTracking = {
  isGranted: async () => (await getTrackingPermissionsAsync()).granted,
  request: async () => (await requestTrackingPermissionsAsync()).granted,
};
