import { searchNames } from '../catalogue/search';
import type { Position } from './distance';
import { pharmacies } from './stores';
import { stateOfZipCode } from './zip-states';

export interface Place extends Position {
  id: string;
  /** The address in one line. */
  name: string;
  line1: string;
  city: string;
  state: string;
  zipCode: string;
}

/** All the addresses that the search knows. */
export const places: Place[] = [
  place('harbor', ['12 Harbor St', 'Boston', 'MA', '02110'], [42.3572, -71.0489]),
  place('beacon', ['210 Beacon St', 'Boston', 'MA', '02116'], [42.3537, -71.0773]),
  place('maple', ['48 Maple Ave', 'Cambridge', 'MA', '02139'], [42.3663, -71.102]),
  place('foster', ['15 Foster St', 'Worcester', 'MA', '01608'], [42.2636, -71.8008]),
  place('mission', ['905 Mission St', 'San Francisco', 'CA', '94103'], [37.7817, -122.4075]),
  place('congress', ['300 Congress Ave', 'Austin', 'TX', '78701'], [30.2652, -97.7431]),
  place('broadway', ['1540 Broadway', 'New York', 'NY', '10036'], [40.7577, -73.9857]),
];

/** In a town that it doesn't know, the search offers what it knows in that state. */
export function findPlaces(typed = '', limit?: number): Place[] {
  return searchNames(places, typed, limit);
}

type ZipCode = Pick<Place, 'zipCode' | 'city' | 'state'>;

/** The search knows the state of every ZIP code, and the city of those where an address or a pharmacy is. */
export function findZipCode(zip = ''): ZipCode | undefined {
  const state = stateOfZipCode(zip);
  return findZipCodes(zip)[0] ?? (state ? { zipCode: zip, city: '', state } : undefined);
}

/** Those that begin as typed, each once. */
export function findZipCodes(typed: string): ZipCode[] {
  const found = [...places, ...pharmacies].filter(({ zipCode }) => /^\d/.test(typed) && zipCode.startsWith(typed));
  return [...new Map(found.map((place) => [place.zipCode, place])).values()];
}

function place(
  id: string,
  [line1, city, state, zipCode]: [string, string, string, string],
  [latitude, longitude]: [number, number],
): Place {
  return { id, name: `${line1}, ${city}, ${state} ${zipCode}`, line1, city, state, zipCode, latitude, longitude };
}
