import type { Status } from '../permissions/status';
import { createPositionError } from './create-position-error';
import type { DeviceLocation } from './types';

const statuses: Record<PermissionState, Status> = { granted: 'granted', prompt: 'denied', denied: 'blocked' };

export const location: DeviceLocation = {
  async check() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return statuses[state];
  },
  /** A browser asks only when a page wants the position. */
  async request() {
    await location.getPosition({ highAccuracy: false, timeout: 10_000 }).catch(() => undefined);
    return location.check();
  },
  getPosition: ({ highAccuracy, timeout }) =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude }, timestamp }) => resolve({ coords: { latitude, longitude }, timestamp }),
        ({ code, message }) => reject(createPositionError(code === 1 || code === 3 ? code : 2, message)),
        { enableHighAccuracy: highAccuracy, timeout },
      );
    }),
};
