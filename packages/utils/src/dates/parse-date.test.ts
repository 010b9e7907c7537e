/*
 * Checks that a text without a zone is read as local time and one with a zone as a moment, and
 * that impossible dates are absent.
 */
import { parseDate } from './parse-date';
import { timestamp } from './timestamp';

// With "-05:30" the offset is subtracted: 13:45 becomes 19:15 in UTC. A fraction is cut or padded
// to three digits, so ".1239" is 123 ms and ".5" is 500 ms. Hour 25 rolls into the next day, which
// the day check rejects.
test.each([
  ['1987-03-04', new Date(1987, 2, 4)],
  ["1987-03-04'T'00:00:00.000000", new Date(1987, 2, 4)],
  ["1987-03-04'T'", undefined],
  ['2024-01-05T13:45:10.1239', new Date(2024, 0, 5, 13, 45, 10, 123)],
  ['2024-01-05 13:45', new Date(2024, 0, 5, 13, 45)],
  ['2024-01-05T13:45:10Z', new Date(Date.UTC(2024, 0, 5, 13, 45, 10))],
  ['2024-01-05T13:45:10.5-05:30', new Date(Date.UTC(2024, 0, 5, 19, 15, 10, 500))],
  ['2024-01-05T13:45:10+0200', new Date(Date.UTC(2024, 0, 5, 11, 45, 10))],
  ['2024-02-30', undefined],
  ['2024-13-01', undefined],
  ['2024-01-05T25:00', undefined],
  ['soon', undefined],
  ['', undefined],
  [null, undefined],
])('%p is %p', (text, date) => {
  expect(parseDate(text)).toEqual(date);
});

test('a timestamp is written in UTC, apostrophes included', () => {
  expect(timestamp(new Date(Date.UTC(2024, 0, 5, 13, 45, 10, 123)))).toBe("2024-01-05'T'13:45:10.123000");
});
