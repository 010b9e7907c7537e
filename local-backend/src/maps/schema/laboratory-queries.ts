import { nearest } from '../distance';
import { laboratories, type Store } from '../stores';
import type { SchemaPart } from './schema-part';

interface NearbyInput {
  latitude: string;
  longitude: string;
  limit: number;
  radius: number;
}

export const laboratoryQueries: SchemaPart = {
  types: `
    "Decimal texts, and a radius in miles."
    input NearbyInput { latitude: String!, longitude: String!, limit: Int!, radius: Int! }
    type Coordinates { latitude: String!, longitude: String! }
    type ProviderAddress {
      city: String!, coordinates: Coordinates!, line1: String!, line2: String, line3: String, name: String!
      phoneNumber: String, state: String!, zipCode: String!
    }
    type ProviderLocation { active: Boolean!, address: ProviderAddress!, name: String! }
    extend type Query { providerLocationsNearby(input: NearbyInput!): [ProviderLocation!] }`,
  queries: {
    providerLocationsNearby: ({ input }: { input: NearbyInput }) => {
      const position = { latitude: Number(input.latitude), longitude: Number(input.longitude) };
      return nearest(laboratories, position, input.radius).slice(0, input.limit).map(toLocation);
    },
  },
};

function toLocation({ latitude, longitude, phone, ...store }: Store) {
  const coordinates = { latitude: String(latitude), longitude: String(longitude) };
  return { active: true, name: store.name, address: { ...store, coordinates, phoneNumber: phone } };
}
