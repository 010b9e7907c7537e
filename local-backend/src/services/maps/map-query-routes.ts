import { Hono } from 'hono';
import { readBody } from '../../core/read-body';
import { findPlaces, places } from '../../maps/places';

export const mapQueryRoutes = new Hono();

interface MapQuery {
  query: string;
  variables: { searchTerm?: string; limit?: number; latitude?: string; longitude?: string };
}

const HOURS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];

/** The query's root field says what is asked. */
mapQueryRoutes.post('/', async (context) => {
  const { query = '', variables = {} } = await readBody<MapQuery>(context);
  if (query.includes('autocomplete')) {
    const results = findPlaces(variables.searchTerm, variables.limit).map(({ name, line1, city, state }) => ({
      description: name,
      mainText: line1,
      secondaryText: `${city}, ${state}`,
    }));
    return context.json({ data: { autocomplete: { results } } });
  }
  if (query.includes('reverseGeocode')) {
    return context.json({ data: { reverseGeocode: { results: [{ fullAddress: places[0]?.name }] } } });
  }
  if (query.includes('hoursOfOperation')) {
    const hours = {
      operatingHours: HOURS.map(() => ({ openAt: '07:00', closedAt: '15:00' })),
      operatingHoursText: HOURS.map((day) => `${day}: 7:00 AM – 3:00 PM`),
    };
    return context.json({ data: { hoursOfOperation: hours } });
  }
  return context.json({ data: null, errors: [{ message: 'Unknown query' }] });
});
