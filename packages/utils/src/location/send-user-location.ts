import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { findPosition } from './find-position';

const log = createLogger('utils/src/location/send-user-location');

export interface GpsLocation {
  latitude: number;
  longitude: number;
  /** Whole milliseconds. */
  timestamp: number;
}

export async function getGpsLocationIfAuthorized(): Promise<GpsLocation | null> {
  const position = await findPosition();
  if (!position) return null;
  const { latitude, longitude } = position.coords;
  return { latitude, longitude, timestamp: Math.floor(position.timestamp) };
}

/** Tells the main backend, without waiting for its reply. */
export async function sendUserLocation(): Promise<void> {
  const location = await getGpsLocationIfAuthorized();
  if (!location) return;
  api.sendUserLocation(location).catch((error) => log.warn('The location was not sent', error));
}
