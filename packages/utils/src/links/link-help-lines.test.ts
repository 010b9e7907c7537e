import { linkHelpLines } from './link-help-lines';

test.each([
  ['**Please call 911 now.**', '**Please call [911](tel:911) now.**'],
  ['Call or text **988** at any hour.', 'Call or text **[988](tel:988)** at any hour.'],
  ['Llame al **988** y oprima 2.', 'Llame al **[988](tel:988)** y oprima 2.'],
  ['The poison line now: 1-800-222-1222.', 'The poison line now: [1-800-222-1222](tel:18002221222).'],
  ['[call 911](tel:911)', '[call 911](tel:911)'],
  ['[Call 911 now](tel:911)', '[Call 911 now](tel:911)'],
  ['We found 911 cases, and call 9110.', 'We found 911 cases, and call 9110.'],
])('%s', (text, linked) => {
  expect(linkHelpLines(text)).toBe(linked);
});
