import { isValidEmail } from './is-valid-email';
import { trimTextSpaces } from './trim-text-spaces';
import { isValidRequired, validateInputField, validateName } from './validators';

test.each([
  ["Anne-Marie O'Brien", true],
  ['Łukasz שלום', true],
  ['x'.repeat(35), true],
  [`  ${'x'.repeat(35)}`, true],
  ['x'.repeat(36), false],
  ['Anne2', false],
  ['Anne_Marie', false],
  ['Anne 😀', false],
  ['   ', false],
  [undefined, false],
])('%p is a name: %p', (text, expected) => {
  expect(validateName(text)).toBe(expected);
});

test('the apostrophes that phones type pass once the text is trimmed', () => {
  expect(validateName('O’Brien')).toBe(false);
  const names = [' O’Brien ', '‘Alohilani', 'ʻAlohilani'].map(trimTextSpaces);
  expect(names.map(validateName)).toEqual([true, true, true]);
  expect([trimTextSpaces('  '), trimTextSpaces('')]).toEqual(['', undefined]);
});

test.each([
  ['12 Main St. 4/B', true],
  [' x ', false],
  ['12 Main St. #4', false],
])('%p may stand in a form: %p', (text, expected) => {
  expect(validateInputField(text)).toBe(expected);
});

test('0 and a blank were entered, null was not', () => {
  expect([0, false, ' ', '', null].map(isValidRequired)).toEqual([true, true, true, false, false]);
});

test.each([
  ['anne.marie+test@mail.example.com', true],
  ['anne@example', false],
  ['anne..marie@example.com', false],
  ['.anne@example.com', false],
  ['anne@-example.com', false],
  ['anne marie@example.com', false],
  ['anne@example.com ', false],
  [undefined, false],
])('%p is an e-mail address: %p', (text, expected) => {
  expect(isValidEmail(text)).toBe(expected);
});
