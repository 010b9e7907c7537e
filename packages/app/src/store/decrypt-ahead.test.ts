import { decryptAhead } from './decrypt-ahead.web';
import { createEncryptingTransform } from './encrypting-transform';

const transform = createEncryptingTransform({ secretKey: 'blue-kettle', onError: () => {}, whitelist: ['user'] });
const encrypted = JSON.stringify(transform.in({ name: 'Ana 👋' }, 'user', {}));

test('a browser reads what the transform wrote, and leaves alone what it can not', async () => {
  const stored = { user: encrypted, plain: '{"a":1}', damaged: '"00ff"', text: '"no code"' };
  const read = JSON.parse(await decryptAhead(JSON.stringify(stored), 'blue-kettle'));
  expect(read).toEqual({ ...stored, user: '{"name":"Ana 👋"}' });
  expect(JSON.parse(await decryptAhead(JSON.stringify(stored), 'another key'))).toEqual(stored);
});
