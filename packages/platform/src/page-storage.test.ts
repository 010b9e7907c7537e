import { pageStorage } from './page-storage';

const refuse = () => {
  throw new Error('The quota has been exceeded');
};
const stored = new Map([['language', 'en']]);
const storage = {
  getItem: (key: string) => stored.get(key) ?? null,
  setItem: (key: string, value: string) => void stored.set(key, value),
  removeItem: (key: string) => void stored.delete(key),
};

test.each([
  ['refuses its storage', () => ({ get: refuse }), null],
  ['has no room for new entries', () => ({ value: { ...storage, setItem: refuse } }), 'en'],
])('a browser that %s keeps what is written until the page is closed', (_, describeStorage, former) => {
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, ...describeStorage() });
  expect(pageStorage.getItem('language')).toBe(former);
  pageStorage.setItem('language', 'es');
  expect(pageStorage.getItem('language')).toBe('es');
  expect(pageStorage.keys()).toContain('language');
  pageStorage.removeItem('language');
  expect(pageStorage.getItem('language')).toBeNull();
});
