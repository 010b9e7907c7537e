import { afterDeletion, readGivenPhone, readPhone } from './read-phone';

test.each([
  ['2025550123', 'US', { text: '(202) 555-0123', number: '+12025550123', isValid: true }],
  ['202555', 'US', { text: '(202) 555', number: '+1202555', isValid: false }],
  ['+12025550123', 'IL', { country: 'US', text: '(202) 555-0123', number: '+12025550123', isValid: true }],
  ['050-234-5678', 'IL', { text: '050-234-5678', number: '+972502345678', isValid: true }],
  ['', 'US', { text: '', number: '', isValid: false }],
] as const)('%j in %s', (typed, country, expected) => {
  expect(readPhone(typed, country, true)).toMatchObject(expected);
});

test('a text stays as typed without formatting', () => {
  expect(readPhone('202 5550123', 'US', false)).toMatchObject({ text: '202 5550123', isValid: true });
});

test.each([
  ['(202)', '(202', '20'],
  ['(202) 5', '(202) ', '(202) '],
  ['20', '202', '202'],
  ['(617) 555-0177', '6175550177', '6175550177'],
])('from %j to %j', (before, typed, expected) => {
  expect(afterDeletion(before, typed)).toBe(expected);
});

test.each(['61755501', '6175550177', '+44 20 7946 0958'])('%s is read again as the field has shown it', (typed) => {
  const shown = readPhone(typed, 'US', true);
  expect(readGivenPhone(shown.number, 'US', true)).toEqual(shown);
});
