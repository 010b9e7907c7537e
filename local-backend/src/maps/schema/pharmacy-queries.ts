import { nearest } from '../distance';
import { findZipCode } from '../places';
import { pharmacies, type Store } from '../stores';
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

/** Within ten miles of a ZIP code, the nearest first; none for one that isn't known. */
export function pharmaciesNear(zipCode: string | undefined, state?: string): Store[] {
  const area = findZipCode(zipCode, state);
  return area ? nearest(pharmacies, area, RADIUS) : [];
}
