import { del, get, promisifyRequest, set } from 'idb-keyval';
import { createStore } from '../create-store';
import type { SecureStorage } from './types';

/** Sealed with AES-GCM and bound to its server name, so that entries can't change places. */
interface SealedEntry {
  nonce: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const KEY = 'key';
const store = createStore('secure-storage', 'entries');

/** The nearest thing to a keychain that a browser has: entries sealed with a key that scripts may use but never read. */
export const secureStorage: SecureStorage = {
  async read(server) {
    const entry = await get<SealedEntry>(nameOf(server), store);
    if (!entry) return undefined;
    const key = await get<CryptoKey>(KEY, store);
    if (!key) throw new Error('The key of the secure storage is gone');
    const text = await crypto.subtle.decrypt(cipher(server, entry.nonce), key, entry.text);
    return JSON.parse(new TextDecoder().decode(text));
  },

  async write(server, { username, password }) {
    const key = await getOrCreateKey();
    const nonce = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(JSON.stringify({ username, password }));
    const entry: SealedEntry = { nonce, text: await crypto.subtle.encrypt(cipher(server, nonce), key, text) };
    await set(nameOf(server), entry, store);
  },

  remove: (server) => del(nameOf(server), store),
};

const nameOf = (server: string) => `entry ${server}`;

const cipher = (server: string, iv: Uint8Array<ArrayBuffer>): AesGcmParams => ({
  name: 'AES-GCM',
  iv,
  additionalData: new TextEncoder().encode(server),
});

async function getOrCreateKey(): Promise<CryptoKey> {
  const key = await get<CryptoKey>(KEY, store);
  if (key) return key;
  const created = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const add = store('readwrite', (entries) => {
    entries.add(created, KEY);
    return promisifyRequest(entries.transaction);
  });
  // Of two first writes that run side by side one fails, and both must end with the same key.
  await add.catch(() => {});
  const kept = await get<CryptoKey>(KEY, store);
  if (!kept) throw new Error('The key of the secure storage was not kept');
  return kept;
}
