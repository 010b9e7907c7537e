import { fieldsOf } from './fields-of';

test.each([
  [{ text: 'Hello' }, 'text', 'Hello'],
  // As a browser's request has the address that it was led to.
  [new URL('https://zelk.invalid/visits'), 'pathname', '/visits'],
  [null, 'text', undefined],
  ['Hello', 'length', undefined],
])('of %j the field %s is %j', (value, name, expected) => {
  expect(fieldsOf(value)[name]).toBe(expected);
});
