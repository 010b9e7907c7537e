import { getDistance } from 'geolib';
import type { MapPosition } from '#/platform/src/map/types';
import type { ProviderLocation } from './lab-queries';

/** In miles. */
export const filterSettings = [5, 10, 25, 50];

const FIRST_DISTANCE = 10;
const MILES_PER_METRE = 0.000621371;

const convertMetersToMiles = (metres: number) => Number((metres * MILES_PER_METRE).toFixed(2));

export interface NearbyLab extends ProviderLocation {
  position: MapPosition | undefined;
  /** In miles, to two decimals. */
  distance: number | undefined;
}

/** The nearest first. Those whose place isn't known come last. */
export function calculateProviderDistances(labs: ProviderLocation[], from: MapPosition): NearbyLab[] {
  const measured = labs.map((lab) => {
    const position = positionOf(lab);
    return { ...lab, position, distance: position && convertMetersToMiles(getDistance(from, position)) };
  });
  return measured.sort((one, other) => (one.distance ?? Infinity) - (other.distance ?? Infinity));
}

function positionOf({ address: { coordinates } }: ProviderLocation): MapPosition | undefined {
  if (!coordinates?.latitude || !coordinates.longitude) return undefined;
  const [latitude, longitude] = [Number(coordinates.latitude), Number(coordinates.longitude)];
  return Number.isFinite(latitude) && Number.isFinite(longitude) ? { latitude, longitude } : undefined;
}

export function providersWithin(labs: NearbyLab[], distance: number): NearbyLab[] {
  return labs.filter((lab) => lab.distance !== undefined && lab.distance <= distance);
}

/** The shortest distance that finds a laboratory, but not shorter than the usual one. */
export function getSmallestFilter(labs: NearbyLab[]): number | undefined {
  return filterSettings.find((distance) => distance >= FIRST_DISTANCE && providersWithin(labs, distance).length > 0);
}
