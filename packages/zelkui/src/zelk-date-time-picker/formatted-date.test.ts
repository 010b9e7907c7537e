import { Container } from '#/services/src/container';
import type { Content } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { getDatePlaceholder, getFormattedDate, getFormattedTime } from './formatted-date';

test.each([
  ['en-US', '03/05/2024', 'MM/DD/YYYY'],
  ['es-MX', '03/05/2024', 'MM/DD/AAAA'],
  ['he-IL', '5 במרץ, 2024', 'MM/DD/YYYY'],
])('in %s a date reads %s, and an empty field %s', (locale, text, placeholder) => {
  const content: Content = Object.assign(Object.create(null), { locale });
  Container.registerProvider(Ids.Content, () => content);
  expect([getFormattedDate(new Date(2024, 2, 5)), getDatePlaceholder('MM/DD/YYYY')]).toEqual([text, placeholder]);
});

test('a time has twelve hours', () => {
  const times = [9, 21, 0].map((hour) => getFormattedTime(new Date(2024, 2, 5, hour, 7)));
  expect(times).toEqual(['9:07am', '9:07pm', '12:07am']);
});
