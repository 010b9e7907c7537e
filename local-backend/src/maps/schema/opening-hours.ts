import { laboratories, pharmacies } from '../stores';
import type { SchemaPart } from './schema-part';

const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'];

export const openingHours: SchemaPart = {
  types: `
    input StoreInput { latitude: String!, longitude: String!, name: String! }
    type Hours { openAt: String!, closedAt: String! }
    type OpeningHours { operatingHours: [Hours!]!, operatingHoursText: [String!]! }
    extend type Query { hoursOfOperation(input: StoreInput!): OpeningHours }`,
  queries: {
    hoursOfOperation: ({ input: { name } }: { input: { name: string } }) => {
      if (laboratories.some((store) => store.name === name)) return open(WEEKDAYS, '07:00', '15:00');
      if (pharmacies.some((store) => store.name === name)) return open([...WEEKDAYS, 'Saturday'], '08:00', '21:00');
      return null;
    },
  },
};

function open(days: string[], openAt: string, closedAt: string) {
  return {
    operatingHours: days.map(() => ({ openAt, closedAt })),
    operatingHoursText: days.map((day) => `${day}: ${toClock(openAt)} – ${toClock(closedAt)}`),
  };
}

/** "15:00" is "3:00 PM". */
function toClock(time: string): string {
  const [hours, minutes] = time.split(':');
  const hour = Number(hours);
  return `${hour % 12 || 12}:${minutes} ${hour < 12 ? 'AM' : 'PM'}`;
}
