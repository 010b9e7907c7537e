import { createClient } from '#/common-components/src/location-selector/maps-client';
import { path } from '#/http-client/src/path';
import { AutoCompleteTypes, type PlaceDetails, type PlaceSuggestion } from '#/wire/src/search';

const MOST_SUGGESTIONS = 5;

const getClient = () => createClient('/google-maps-proxy').client;

/** Finds places by what the member types. */
export const googleMapsProxy = {
  async autocomplete(searchTerm: string, includeZipCodes = false): Promise<PlaceSuggestion[]> {
    const types = includeZipCodes
      ? [AutoCompleteTypes.address, AutoCompleteTypes.zipcode]
      : [AutoCompleteTypes.address];
    const search = { searchTerm, limit: MOST_SUGGESTIONS, types };
    const { data } = await getClient().post<{ results?: PlaceSuggestion[] }>('/autocomplete', search);
    return data.results ?? [];
  },

  async details(placeId: string): Promise<PlaceDetails> {
    const { data } = await getClient().request<PlaceDetails>(path`/details/${placeId}`);
    return data;
  },
};
