import { provideContent } from '#/services/src/testing/provide-content';
import { formatNumOfPeople, MINIMUM_PLM } from './format-num-of-people';
import { thousands } from './thousands';

const units = ['', 'K', 'M'];

test.each([
  ['many', '-'],
  [Number.POSITIVE_INFINITY, '-'],
  [0.5, '0'],
  [999, '999'],
  [1000, '1K'],
  [1999, '1K'],
  [1_000_000, '1M'],
  [2_500_000, '2.5M'],
  [2_999_999, '2.9M'],
  [7_900_000_000, '7'],
])('%p is %s for short', (value, text) => {
  expect(thousands(value, units, 1)).toBe(text);
});

test.each([
  [undefined, {}, '...'],
  [null, { min: MINIMUM_PLM }, '...'],
  [1_234_567, {}, '1.2M'],
  [1499.6, { showExact: true }, '1,500'],
  [9, { min: MINIMUM_PLM }, '< 10'],
  [9, { min: MINIMUM_PLM, showExactBelow: true }, '9'],
  [1500, { min: MINIMUM_PLM }, '1K'],
  [1500, { min: MINIMUM_PLM, showExactAbove: true }, '1,500'],
])('%p people, with %p, are %s', (value, options, text) => {
  provideContent();
  expect(formatNumOfPeople(value, options)).toBe(text);
});
