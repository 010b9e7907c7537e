import { formatPhone } from './format-phone';
import { parseCodeFromMessage } from './parse-code-from-message';

test.each([
  ['123456 is your Zelk code.\n\nFA+9qCX9VSu', '123456'],
  ['Your code: 004210. Questions? +16175550111', '004210'],
  ['Call us at +1 617 555 0111', undefined],
])('%j holds %s', (message, code) => {
  expect(parseCodeFromMessage(message)).toBe(code);
});

test.each([
  ['+16175550111', false, '+1 617 555 0111'],
  ['+972502345678', true, '\u200E+972 50 234 5678'],
  ['12', false, '12'],
])('%s reads well', (phone, isRTL, text) => {
  expect(formatPhone(phone, isRTL)).toBe(text.replaceAll(' ', '\u00A0'));
});
