import { findInvalidFields } from './details-form';
import { formatIDState } from './format-id-state';
import { typeSsn } from './type-ssn';

test.each([
  ['typed digit by digit', '123456789', '123-45-6789'],
  ['with a letter and a digit too many', '12x3456789012', '123-45-6789'],
])('a number %s', (_, keys, expected) => {
  expect([...keys].reduce((kept, key) => typeSsn(kept, kept + key), '')).toBe(expected);
});

test('a deleted dash takes the digit before it along, and a number without dashes is refused as a whole', () => {
  expect([typeSsn('123-', '123'), typeSsn('123-45-', '123-45'), typeSsn('', '123456789')]).toEqual(['12', '123-4', '']);
});

test.each([
  [' New York ', 'NY'],
  ['newyork', 'NY'],
  ['ny', 'NY'],
  ['DISTRICT OF COLUMBIA', 'DC'],
  ['N.Y.', undefined],
  [undefined, undefined],
])('the state %s', (printed, code) => {
  expect(formatIDState(printed)).toBe(code);
});

test('the number is asked for only where the hospital looks for the record', () => {
  const form = { firstName: 'Ben', lastName: 'Okafor', line1: '1 A St', line2: '', city: 'Boston', state: 'MA' };
  const invalid = (looksUp: boolean) =>
    findInvalidFields({ ...form, zipCode: '0211', ssn: '123' }, { looksUp, hasOneName: false });
  expect([invalid(true), invalid(false)]).toEqual([['zipCode', 'ssn'], ['zipCode']]);
});
