import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  type LocationPermissionResponse,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { Platform } from 'react-native';
import type { Status } from '../permissions/status';
import { createPositionError } from './create-position-error';
import type { DeviceLocation } from './types';

export const location: DeviceLocation = {
  check: async () => toStatus(await getForegroundPermissionsAsync()),
  request: async () => toStatus(await requestForegroundPermissionsAsync()),
  async getPosition({ highAccuracy, timeout }) {
    if ((await location.check()) !== 'granted') throw createPositionError(1, 'The location permission is missing');
    const accuracy = highAccuracy ? Accuracy.High : Accuracy.Balanced;
    const position = getCurrentPositionAsync({ accuracy }).catch((error) => {
      throw createPositionError(2, error instanceof Error ? error.message : 'No position');
    });
    return within(timeout, position);
  },
};

/** iOS can't ask for the permission while its location service is off for the whole phone. */
async function toStatus({ granted, canAskAgain }: LocationPermissionResponse): Promise<Status> {
  if (Platform.OS === 'ios' && !(await hasServicesEnabledAsync())) return 'unavailable';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

async function within<Value>(milliseconds: number, value: Promise<Value>): Promise<Value> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(createPositionError(3, 'The position took too long')), milliseconds);
  });
  return Promise.race([value, timeout]).finally(() => clearTimeout(timer));
}
