/*
 * Checks that a text keeps the day it begins with, even with a "Z", while a Date gives its local
 * day.
 */
import { toCalendarDay } from './to-calendar-day';

test.each([
  ['1990-05-01T00:00:00Z', '1990-05-01'],
  ["1987-03-04'T'00:00:00.000000", '1987-03-04'],
  [new Date(1990, 4, 1), '1990-05-01'],
  [new Date(1990, 4, 1, 23, 59), '1990-05-01'],
  ['May 1990', undefined],
  [undefined, undefined],
])('the day of %s', (date, day) => {
  expect(toCalendarDay(date)).toBe(day);
});
