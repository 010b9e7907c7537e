import { Hono } from 'hono';
import type { AutoCompleteTypes, PlaceDetails, PlaceSuggestion } from '#/wire/src/search';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { findPlaces, places } from '../../maps/places';

export const addressSearchRoutes = new Hono();

addressSearchRoutes.post('/autocomplete', async (context) => {
  const {
    searchTerm = '',
    limit,
    types = [],
  } = await readBody<{
    searchTerm: string;
    limit: number;
    types: AutoCompleteTypes[];
  }>(context);
  const isZip = /^\d+$/.test(searchTerm);
  if (isZip && !types.includes('zipcode')) return context.json({ results: [] });
  const results: PlaceSuggestion[] = findPlaces(searchTerm, limit).map(({ id, name, line1, city, state, zipCode }) => ({
    description: name,
    mainText: isZip ? zipCode : line1,
    secondaryText: `${city}, ${state}`,
    placeId: id,
    location: { zipcode: zipCode, state },
  }));
  return context.json({ results });
});

addressSearchRoutes.get('/details/:placeId', (context) => {
  const place = places.find(({ id }) => id === context.req.param('placeId')) ?? refuse(404, 'place_not_found');
  const { line1, city, state, zipCode } = place;
  const details: PlaceDetails = { address: { line1, city, state, zipCode } };
  return context.json(details);
});
