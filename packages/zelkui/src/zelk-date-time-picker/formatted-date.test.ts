import { Container } from '#/services/src/container';
import type { Content } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { getFormattedDate, getFormattedTime } from './formatted-date';

test.each([
  ['en-US', '03/05/2024'],
  ['es-MX', '03/05/2024'],
  ['he-IL', '5 במרץ, 2024'],
])('in %s a date reads %s', (locale, text) => {
  const content: Content = Object.assign(Object.create(null), { locale });
  Container.registerProvider(Ids.Content, () => content);
  expect(getFormattedDate(new Date(2024, 2, 5))).toBe(text);
});

test('a time has twelve hours', () => {
  const times = [9, 21, 0].map((hour) => getFormattedTime(new Date(2024, 2, 5, hour, 7)));
  expect(times).toEqual(['9:07 AM', '9:07 PM', '12:07 AM']);
});
