import { location } from '#/platform/src/location';
import type { Position } from '#/platform/src/location/types';
import { Status } from '#/platform/src/permissions/status';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { AppTargets } from '#/services/src/targets/app-targets';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('utils/src/location/find-position');

/** By the code of a position error. */
const targets = [
  undefined,
  AppTargets.LOCATION_NO_PERMISSIONS,
  AppTargets.LOCATION_GPS_DISABLED,
  AppTargets.LOCATION_TIMEOUT,
];

/** Where the phone is, if the member lets the app know and the phone can tell. */
export async function findPosition(): Promise<Position | null> {
  if (!(await isGranted())) return null;
  try {
    return await location.getPosition({ highAccuracy: false, timeout: 10_000 });
  } catch (error) {
    log.warn('The position could not be found', error);
    const target = targets[codeOf(error)];
    if (target) void Container.getInstance(Ids.Analytics).trackAppEvent(target);
    return null;
  }
}

async function isGranted(): Promise<boolean> {
  try {
    return (await location.check()) === Status.granted;
  } catch (error) {
    log.warn('cant get response from permissions', error);
    return false;
  }
}

function codeOf(error: unknown): number {
  return typeof error === 'object' && error !== null && 'code' in error ? Number(error.code) : 0;
}
