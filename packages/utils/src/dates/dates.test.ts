import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { setDateLocale } from '../locale/set-date-locale';
import { isValidPedsDob } from './birth-dates';
import { getDateFormat, getTimeFormat } from './date-format';
import { dayjs } from './dayjs';
import { displayDateForLabels, displayDateWithText } from './display-date';
import { hoursDifference } from './hours-difference';
import { monthYearDateString } from './month-names';
import { getAsyncStorageItemDate, setAsyncStorageItemDate } from './stored-date';

provideContent({ 'common.yesterday': 'Yesterday', 'tab.chats.timestamp.days': '{{days}} days ago' });
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());

afterEach(() => {
  fakeConfiguration.reset();
  fakeKeyValueStore.reset();
  setDateLocale('en-US');
});

describe('in a list of chats, on the 20th of March at 1 AM', () => {
  const now = new Date(2024, 2, 20, 1, 0);
  test.each([
    ['a visit that starts soon', new Date(2024, 2, 20, 9, 0), 'en-US', 'Now'],
    ['just under the check-in time frame ago', new Date(2024, 2, 20, 0, 45, 1), 'en-US', 'Now'],
    ['earlier today', new Date(2024, 2, 20, 0, 45), 'en-US', 'Today'],
    ['two hours ago, but yesterday', new Date(2024, 2, 19, 23, 0), 'en-US', 'Yesterday'],
    ['across a clock change', new Date(2024, 2, 6, 12, 0), 'en-US', '14 days ago'],
    ['15 days ago', new Date(2024, 2, 5, 16, 5), 'en-US', 'Tue Mar 5, 4:05 PM'],
    ['15 days ago, in Spanish', new Date(2024, 2, 5, 16, 5), 'es-US', 'Tue 5 Mar, 4:05 PM'],
    ['last year', new Date(2023, 11, 31, 23, 0), 'en-US', 'Dec 31, 2023'],
    ['last year, in Spanish', new Date(2023, 11, 31, 23, 0), 'es-US', '31 Dec, 2023'],
  ])('%s', (_, date, language, text) => {
    expect(displayDateWithText(date, language, now)).toBe(text);
  });

  test('labels name the day in capitals, with its time', () => {
    expect(displayDateForLabels(new Date(2024, 2, 20, 16, 30), 'en-US', now)).toBe('TODAY, 4:30 PM');
    expect(displayDateForLabels(new Date(2024, 2, 21, 9, 5), 'es-US', now)).toBe('THU 21 MAR, 9:05 AM');
  });
});

test.each([
  ['en-US', 'March 05, 2024', '04:05 PM'],
  ['pt-BR', 'março 05, 2024', '04:05 PM'],
  ['es-MX', '5 de marzo de 2024', '04:05 p.\u00a0m.'],
  ['he-IL', '5 במרץ, 2024', '16:05'],
])('dates in %s are written as %s, times as %s', (locale, date, time) => {
  setDateLocale(locale);
  const visit = dayjs(new Date(2024, 2, 5, 16, 5));
  expect([visit.format(getDateFormat(locale)), visit.format(getTimeFormat(locale))]).toEqual([date, time]);
});

test.each([
  ['dddd, MMMM D', 'martes, 5 de marzo'],
  ['MMMM D, YYYY', '5 de marzo de 2024'],
  ['MMM D, h:mm A', '5 mar, 4:05 p.\u00a0m.'],
  ['MMM DD, h:mma', '05 mar, 4:05 p.\u00a0m.'],
  ['MMM DD [a las] hh:mm A', '05 mar a las 04:05 p.\u00a0m.'],
  ['MMM D, YYYY', '5 mar 2024'],
  ['D [de] MMMM, YYYY', '5 de marzo, 2024'],
  ['MM/DD/YYYY', '03/05/2024'],
])('in Spanish %s has the day before the month', (pattern, text) => {
  setDateLocale('es-US');
  expect(dayjs(new Date(2024, 2, 5, 16, 5)).format(pattern)).toBe(text);
});

test.each([
  ['zelk', '2021-06-15', true],
  ['zelk', '2021-06-16', false],
  ['wendril', '2024-06-14', true],
  ['wendril', '2024-07-01', false],
  ['zelk', '2006-06-16', true],
  ['zelk', '2006-06-15', false],
])('in %s a child born on %s may have a profile: %p', (edition, birth, expected) => {
  fakeConfiguration.switchEdition(edition);
  expect(isValidPedsDob(new Date(`${birth}T00:00`), new Date('2024-06-15T12:00'))).toBe(expected);
});

test('hours count from whole minute to whole minute', () => {
  expect(hoursDifference(new Date(2024, 0, 1, 10, 0, 59), new Date(2024, 0, 1, 11, 30))).toBe(1.5);
});

test('a month outside the year throws', () => {
  expect(monthYearDateString(2, 2024)).toBe('March 2024');
  expect(() => monthYearDateString(12, 2024)).toThrow('invalid month value provided');
});

test('a stored date that is missing or damaged gives the fallback', async () => {
  const fallback = new Date(0);
  const shown = new Date(2024, 0, 5);
  await setAsyncStorageItemDate('shown', shown);
  fakeKeyValueStore.items.set('damaged', 'soon');
  await expect(getAsyncStorageItemDate('shown', fallback)).resolves.toEqual(shown);
  await expect(getAsyncStorageItemDate('damaged', fallback)).resolves.toBe(fallback);
  await expect(getAsyncStorageItemDate('missing', fallback)).resolves.toBe(fallback);
});
