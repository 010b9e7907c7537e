import { getDistance } from 'geolib';

/** Decimal degrees. */
export interface Position {
  latitude: number;
  longitude: number;
}

const METERS_IN_MILE = 1609.344;

/** Those within the radius, in miles, the nearest first. */
export function nearest<Located extends Position>(all: Located[], from: Position, radius: number): Located[] {
  return all
    .map((located) => ({ located, miles: getDistance(from, located) / METERS_IN_MILE }))
    .filter(({ miles }) => miles <= radius)
    .sort((one, other) => one.miles - other.miles)
    .map(({ located }) => located);
}
