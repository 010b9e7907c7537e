import 'fake-indexeddb/auto';
import { createStore, del, get, set } from 'idb-keyval';
import type { secureStorage as SecureStorage } from './index';

const credentials = { username: 'member', password: 'secret' };
const store = createStore('secure-storage', 'entries');

/** Each call is a new page: what it knows comes from the browser's database. */
function loadPage(): typeof SecureStorage {
  let page: typeof SecureStorage | undefined;
  jest.isolateModules(() => {
    page = require('./index').secureStorage;
  });
  return page!;
}

test('keeps entries over a reload, apart by server, and writes none of them in the open', async () => {
  await Promise.all([
    loadPage().write('tokens', credentials),
    loadPage().write('key', { ...credentials, password: '2' }),
  ]);
  const page = loadPage();
  expect(await page.read('tokens')).toEqual(credentials);
  expect(await page.read('key')).toEqual({ ...credentials, password: '2' });
  const { text } = (await get('entry tokens', store)) as { text: ArrayBuffer };
  expect(new TextDecoder().decode(text)).not.toContain('secret');

  await page.remove('tokens');
  expect(await loadPage().read('tokens')).toBeUndefined();
});

test.each([
  [
    'was changed',
    async () => set('entry a', { ...((await get('entry a', store)) as object), text: new ArrayBuffer(40) }, store),
  ],
  ['took the place of another', async () => set('entry a', await get('entry b', store), store)],
  ['lost its key', async () => del('key', store)],
])('an entry that %s is an error, not an absence', async (_, damage) => {
  await loadPage().write('a', credentials);
  await loadPage().write('b', credentials);
  await damage();
  await expect(loadPage().read('a')).rejects.toThrow();
  expect(await loadPage().read('never written')).toBeUndefined();

  await loadPage().write('a', credentials);
  expect(await loadPage().read('a')).toEqual(credentials);
});
