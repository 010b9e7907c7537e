import { toDirections } from './lab-links';
import type { ProviderLocation } from './lab-queries';
import { calculateProviderDistances, getSmallestFilter, providersWithin } from './nearby-labs';

const BOSTON = { latitude: 42.36, longitude: -71.06 };

const lab = (name: string, latitude?: string): ProviderLocation => ({
  name,
  address: {
    line1: '1 Main St',
    city: 'Boston',
    state: 'MA',
    zipCode: '02110',
    coordinates: latitude ? { latitude, longitude: '-71.06' } : null,
  },
});

test('the nearest laboratory comes first, and one without a place is listed nowhere', () => {
  const labs = calculateProviderDistances([lab('Nowhere'), lab('Far', '42.7600'), lab('Near', '42.37')], BOSTON);
  expect(labs.map(({ name, distance }) => [name, distance])).toEqual([
    ['Near', 0.69],
    ['Far', 27.67],
    ['Nowhere', undefined],
  ]);
  expect(providersWithin(labs, 50)).toHaveLength(2);
});

test.each([
  [[2], 10],
  [[25], 25],
  [[25.01, 60], 50],
  [[60], undefined],
  [[], undefined],
])('labs at %j miles are first searched within %s', (distances, expected) => {
  const labs = distances.map((distance) => ({ ...lab('Lab', '1'), position: BOSTON, distance }));
  const found = getSmallestFilter(labs);
  expect(found).toBe(expected);
  if (found) expect(providersWithin(labs, found)).not.toEqual([]);
});

test.each([
  ['ios', 'maps:0,0?q=Smith %26 Sons@42.7,-71.06'],
  ['android', 'geo:0,0?q=42.7,-71.06(Smith %26 Sons)'],
] as const)('directions on %s', (os, address) => {
  expect(toDirections(lab('Smith & Sons', '42.7'), os)).toBe(address);
});
