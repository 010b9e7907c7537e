import { nearest } from '../distance';
import { findPlaces, places } from '../places';
import type { SchemaPart } from './schema-part';

const WHOLE_WORLD = 13_000;

export const addressQueries: SchemaPart = {
  types: `
    input SearchInput { searchTerm: String!, limit: Int! }
    "Decimal texts."
    input PositionInput { latitude: String!, longitude: String!, limit: Int! }
    type Suggestion { description: String!, mainText: String!, secondaryText: String! }
    type Suggestions { results: [Suggestion!]! }
    type Address { fullAddress: String! }
    type Addresses { results: [Address!]! }
    extend type Query {
      autocomplete(input: SearchInput!): Suggestions
      reverseGeocode(input: PositionInput!): Addresses
    }`,
  queries: {
    autocomplete: ({ input }: { input: { searchTerm: string; limit: number } }) => ({
      results: findPlaces(input.searchTerm, input.limit).map(({ name, line1, city, state }) => ({
        description: name,
        mainText: line1,
        secondaryText: `${city}, ${state}`,
      })),
    }),

    reverseGeocode: ({ input }: { input: { latitude: string; longitude: string; limit: number } }) => {
      const position = { latitude: Number(input.latitude), longitude: Number(input.longitude) };
      const found = nearest(places, position, WHOLE_WORLD).slice(0, input.limit);
      return { results: found.map(({ name }) => ({ fullAddress: name })) };
    },
  },
};
