/*
 * Suggests addresses and ZIP codes while the user types, and gives the full address for a chosen
 * suggestion. The two steps are joined by placeId: a suggestion carries either the id of a place
 * or the ZIP code itself, and the details route accepts both.
 */
import { Hono } from 'hono';
import { AutoCompleteTypes, type PlaceDetails, type PlaceSuggestion } from '#/wire/src/search';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { findPlaces, findZipCode, findZipCodes, type Place, places } from '../../maps/places';

export const addressSearchRoutes = new Hono();

interface AddressSearch {
  searchTerm: string;
  limit: number;
  types: AutoCompleteTypes[];
}

addressSearchRoutes.post('/autocomplete', async (context) => {
  const { searchTerm = '', limit, types = [] } = await readBody<AddressSearch>(context);
  // Each kind is searched only if the request names it; without types the result is empty.
  const addresses = types.includes(AutoCompleteTypes.address) ? findPlaces(searchTerm).map(suggestAddress) : [];
  const zipCodes = types.includes(AutoCompleteTypes.zipcode) ? suggestZipCodes(searchTerm) : [];
  // ZIP codes come first, so the limit cuts addresses before them. Without a limit, slice keeps
  // everything.
  return context.json({ results: [...zipCodes, ...addresses].slice(0, limit) });
});

addressSearchRoutes.get('/details/:placeId', (context) => {
  const id = context.req.param('placeId');
  const address = places.find((place) => place.id === id);
  // An id that belongs to no place is tried as a ZIP code before the request is refused.
  const { city, state, zipCode } = address ?? findZipCode(id) ?? refuse(404, 'place_not_found');
  // A ZIP code has no street, so its first line stays empty.
  const details: PlaceDetails = { address: { line1: address?.line1 ?? '', city, state, zipCode } };
  return context.json(details);
});

function suggestAddress({ id, name, line1, city, state, zipCode }: Place): PlaceSuggestion {
  const location = { zipcode: zipCode, state };
  return { description: name, mainText: line1, secondaryText: `${city}, ${state}`, placeId: id, location };
}

/** A ZIP code is its own id. */
function suggestZipCodes(typed: string): PlaceSuggestion[] {
  // If the list of known codes has no match, the typed text is tried as one code, and an undefined
  // result yields no suggestion. Such a code may lack a city: the area is then "MA" instead of
  // "Boston, MA".
  const known = findZipCodes(typed);
  return (known.length ? known : [findZipCode(typed)]).flatMap((found) => {
    if (!found) return [];
    const { zipCode, city, state } = found;
    const area = city ? `${city}, ${state}` : state;
    const location = { zipcode: zipCode, state };
    return { description: `${zipCode}, ${area}`, mainText: zipCode, secondaryText: area, placeId: zipCode, location };
  });
}
