import { dayjs } from '#/utils/src/dates/dayjs';
import { findDay, getPartOfDay, toDayList } from './day-list';

// A Wednesday; daylight saving begins on the Sunday before in most American zones, and at the month's end in Europe.
const NOW = new Date(2026, 2, 11, 10);
const at = (days: number, hour = 9, resourceId = 'patel') => ({
  startTime: dayjs(NOW).startOf('day').add(days, 'day').hour(hour).unix(),
  resourceId,
});
const freeDays = (...slots: Array<ReturnType<typeof at>>) =>
  toDayList(slots, NOW)
    .filter((day) => day.slots.length)
    .map((day) => [dayjs(day.date).format('D MMM'), day.slots.length]);

test.each([
  ['within two weeks of Monday', [at(1), at(11)], 14],
  ['later than that', [at(1), at(12)], 28],
  ['nothing', [], 0],
  ['only what lies beyond the four weeks', [at(40)], 0],
  ['only what is over', [at(-5)], 0],
])('with time %s, whole pages from Monday on are shown', (_, slots, count) => {
  const days = toDayList(slots, NOW);
  expect(days).toHaveLength(count);
  if (count) expect(days[0]?.date).toEqual(new Date(2026, 2, 9));
});

test('times of two months never share a day, and come in order', () => {
  expect(freeDays(at(12, 14), at(1, 15), at(1, 9), at(1, 9, 'chen'))).toEqual([
    ['12 Mar', 2],
    ['23 Mar', 1],
  ]);
  expect(freeDays(at(1), at(32))).toEqual([['12 Mar', 1]]);
  expect(toDayList([at(1, 9, 'chen'), at(1, 9)], NOW)[3]?.slots).toEqual([at(1, 9, 'chen')]);
});

test('the month stands under the first free day and the first of a month', () => {
  const marked = toDayList([at(2), at(20)], NOW).filter(({ showMonth }) => showMonth);
  expect(marked.map(({ date }) => dayjs(date).format('D MMM'))).toEqual(['13 Mar', '1 Apr']);
});

test('a booked time is found on its day', () => {
  const days = toDayList([at(1), at(9)], NOW);
  expect(findDay(days, at(9, 17).startTime)).toBe(11);
  expect(findDay(days, at(40).startTime)).toBe(-1);
});

test.each([
  [0, 'morning'],
  [11, 'morning'],
  [12, 'afternoon'],
  [17, 'afternoon'],
  [18, 'evening'],
  [23, 'evening'],
])('%d o’clock is %s', (hour, part) => expect(getPartOfDay(at(1, hour))).toBe(part));
