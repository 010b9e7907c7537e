/*
 * Asks GraphQL services about places and laboratories, through the maps client for suggestions,
 * addresses and opening hours, and through the lab client for laboratories nearby. The requests
 * end in askForData, which posts the query and refuses a reply that has errors or no data. Most go
 * through ask, which also takes the one wanted field out of the data and insists on it. The hours
 * skip that step, since not knowing them is a valid answer.
 */
import { ApiError, StandardGraphQLErrorCodes } from '#/common-components/src/location-selector/location-errors';
import { createClient } from '#/common-components/src/location-selector/maps-client';
import type { HttpClient } from '#/http-client/src/create-http-client';
import { defineClient } from '#/http-client/src/define-client';
import type { MapPosition } from '#/platform/src/map/types';

export interface PlaceSuggestion {
  description: string;
  mainText: string;
  secondaryText: string;
}

/** A laboratory as the service knows it. Coordinates are decimal texts. */
export interface ProviderLocation {
  name: string;
  address: {
    line1: string;
    line2?: string | null;
    city: string;
    state: string;
    zipCode: string;
    phoneNumber?: string | null;
    coordinates?: { latitude: string; longitude: string } | null;
  };
}

const labClient = defineClient('lab locations client');

export const initLabClient = labClient.init;

/**
 * Both clients are functions, so a client is obtained when a request is made and not while the
 * module loads.
 */
const googleMapsClient = () => createClient('').client;
const ipcClient = labClient.getApi;

const getPlacesAutocomplete = `query PlacesAutocompleteQuery($searchTerm: String!, $limit: Int!) {
  autocomplete(input: { searchTerm: $searchTerm, limit: $limit }) {
    results { description mainText secondaryText }
  }
}`;

export async function autoComplete(searchTerm: string): Promise<PlaceSuggestion[]> {
  // The field's name has to be the root field of the query, because ask reads the data under it; a
  // mismatch would look like a failed request.
  const { results } = await ask<{ results: PlaceSuggestion[] }>(
    googleMapsClient(),
    'autocomplete',
    getPlacesAutocomplete,
    { searchTerm, limit: 5 },
  );
  return results;
}

const getReverseGeocode = `query ReverseGeocodeQuery($latitude: String!, $longitude: String!, $limit: Int!) {
  reverseGeocode(input: { latitude: $latitude, longitude: $longitude, limit: $limit }) {
    results { fullAddress }
  }
}`;

/** In words, where the service knows them. */
export async function reverseGeocode(position: MapPosition): Promise<string | undefined> {
  const { results } = await ask<{ results: Array<{ fullAddress: string }> }>(
    googleMapsClient(),
    'reverseGeocode',
    getReverseGeocode,
    { ...toTexts(position), limit: 1 },
  );
  // No match is an empty list, which gives undefined and no error.
  return results[0]?.fullAddress;
}

const getProviderLocationsNearby = `query ProviderLocationsNearbyQuery($latitude: String!, $longitude: String!, $limit: Int!, $radius: Int!) {
  providerLocationsNearby(input: { latitude: $latitude, longitude: $longitude, limit: $limit, radius: $radius }) {
    active
    address {
      city coordinates { latitude longitude } line1 line2 line3 name phoneNumber state zipCode
    }
    name
  }
}`;

/**
 * The type of the answer is inferred from the declared return type. At most 25 laboratories are
 * asked for.
 */
export function fetchLocations(position: MapPosition): Promise<ProviderLocation[]> {
  return ask(ipcClient(), 'providerLocationsNearby', getProviderLocationsNearby, {
    ...toTexts(position),
    limit: 25,
    radius: 50,
  });
}

/** One line a day, "Monday: 7:00 AM – 3:00 PM"; none where the hours are not known. */
export async function getHoursOfOperation({ name, address }: ProviderLocation): Promise<string[]> {
  // The query declares both variables as String!, which refuses null, so a laboratory without
  // coordinates still needs texts here.
  const { latitude = '', longitude = '' } = address.coordinates ?? {};
  const data = await askForData<{ hoursOfOperation?: { operatingHoursText?: string[] } | null }>(
    googleMapsClient(),
    `query HoursOfOperationQuery($latitude: String!, $longitude: String!, $name: String!) {
      hoursOfOperation(input: { latitude: $latitude, longitude: $longitude, name: $name }) {
        operatingHours { openAt closedAt }
        operatingHoursText
      }
    }`,
    { latitude, longitude, name },
  );
  // A null answer and one without lines both become an empty list; errors in the reply have thrown
  // before this.
  return data.hoursOfOperation?.operatingHoursText ?? [];
}

async function ask<Answer>(client: HttpClient, field: string, query: string, variables: object): Promise<Answer> {
  const data = await askForData<Record<string, Answer | null | undefined>>(client, query, variables);
  // Null and undefined fail, while an empty list is a proper answer and passes.
  return data[field] ?? fail();
}

async function askForData<Data>(client: HttpClient, query: string, variables: object): Promise<Data> {
  const reply = await client.post<{ data?: Data; errors?: unknown[] }>('/graphql', { query, variables });
  const { data, errors = [] } = reply.data;
  // GraphQL can report errors in a reply that succeeded over HTTP, even next to partial data. Such
  // a reply is refused as a whole: data with one error beside it fails just like no data.
  return errors.length === 0 && data ? data : fail();
}

/**
 * Returning never lets it stand as the last operand of an expression without widening the type of
 * the result. An error thrown by the post itself doesn't pass through here and reaches the caller
 * unchanged.
 */
function fail(): never {
  throw new ApiError(StandardGraphQLErrorCodes.DEFAULT_ERROR);
}

/**
 * The queries declare coordinates as String!, so the number 42.36 has to be sent as "42.36".
 */
function toTexts({ latitude, longitude }: MapPosition) {
  return { latitude: String(latitude), longitude: String(longitude) };
}
