import { nearest } from '../distance';
import { places } from '../places';
import { pharmacies, type Store } from '../stores';
import { stateOfZipCode } from '../zip-states';
import type { SchemaPart } from './schema-part';

const RADIUS = 10;

export const pharmacyQueries: SchemaPart = {
  types: `
    type Pharmacy {
      id: Int!, name: String!, line1: String!, line2: String, city: String!, state: String!, zipCode: String!
      phone: String!, latitude: Float!, longitude: Float!
    }
    extend type Query { pharmaciesNearby(zipCode: String!, state: String): [Pharmacy!]! }`,
  queries: {
    pharmaciesNearby: ({ zipCode, state }: { zipCode: string; state?: string }) => pharmaciesNear(zipCode, state),
  },
};

/**
 * Within ten miles of a ZIP code, the nearest first, or else in the city of its state whose ZIP code comes closest. A
 * state given with it must be its own.
 */
export function pharmaciesNear(zip = '', state?: string): Store[] {
  const own = stateOfZipCode(zip);
  const distance = ({ zipCode }: Store) => Math.abs(Number(zipCode) - Number(zip));
  const [closest] = pharmacies
    .filter((store) => store.state === own)
    .sort((one, other) => distance(one) - distance(other));
  if (!closest || (state && state !== own)) return [];
  return nearest(pharmacies, places.find(({ zipCode }) => zipCode === zip) ?? closest, RADIUS);
}
