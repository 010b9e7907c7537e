/*
 * Pins the formatters with tables of input and expected text, among them input that has to pass
 * through unchanged.
 */
import { formatDob, formatEmailAddress, formatPhoneNumber } from './formatters';

test.each([
  ['1987-03-04', '03/04/1987'],
  ["1987-03-04'T'00:00:00.000000", '03/04/1987'],
  ['4 March 1987', '4 March 1987'],
  [undefined, undefined],
])('the birth date %s reads %s', (dob, text) => expect(formatDob(dob)).toBe(text));

test.each([
  ['+16175550111', true, '+1 (617) 555-0111'],
  ['+16175550111', false, '+16175550111'],
  ['+442079460958', true, '+442079460958'],
  ['', true, ''],
])('the number %s, in the United States: %s', (phone, isInUS, text) =>
  expect(formatPhoneNumber(phone, isInUS)).toBe(text),
);

// The first address has 8 + 12 = 20 characters and stays whole. The second has 21 and is cut to
// 17, with three dots behind.
test.each([
  ['12345678@example.com', '12345678@example.com'],
  ['123456789@example.com', '123456789@example...'],
  [undefined, ''],
])('the address %s reads %s', (address, text) => expect(formatEmailAddress(address)).toBe(text));
