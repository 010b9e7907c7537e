import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { SecureStorage } from './types';

/**
 * A notification may start the app while the phone is locked. Entries that can't be read then would log the member out. A
 * backup takes none of them to another phone.
 */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secureStorage: SecureStorage = {
  async read(server) {
    const text = await getItemAsync(keyOf(server));
    return text === null ? undefined : JSON.parse(text);
  },
  write: (server, { username, password }) =>
    setItemAsync(keyOf(server), JSON.stringify({ username, password }), options),
  remove: (server) => deleteItemAsync(keyOf(server)),
};

/** The store takes letters, digits, "-", "_" and "." as a key; all else is written as its code between two points. */
function keyOf(server: string): string {
  return server.replace(/[^\w-]/g, (character) => `.${character.charCodeAt(0).toString(16)}.`);
}
