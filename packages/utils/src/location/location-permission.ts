import { device } from '#/platform/src/device';
import { location } from '#/platform/src/location';
import type { Status } from '#/platform/src/permissions/status';

/** Without asking. */
export function getLocationRegistrationState(): Promise<Status> {
  return location.check();
}

/** Shows the system's request, where the system still shows it. */
export function triggerLocationRegistration(): Promise<Status> {
  return location.request();
}

/** The permission in the backend's words. */
export async function getLocationPermissionsState(): Promise<string> {
  const status = await location.check();
  return status === 'unavailable' && device.os === 'ios' ? 'skip' : transformToBackend(status);
}

export function transformToBackend(status: string): string {
  return backendWords[status] ?? status;
}

const backendWords: Record<string, string | undefined> = {
  unavailable: 'authorized',
  granted: 'authorized',
  denied: 'undetermined',
  blocked: 'denied',
};
