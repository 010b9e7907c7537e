import { pageStorage } from '../page-storage';
import { sharedSession } from '../shared-session';
import type { KeyValueStore } from './types';

export const keyValueStore: KeyValueStore = {
  getItem: async (key) => pageStorage.getItem(key),
  setItem: (key, value) => change(() => pageStorage.setItem(key, value)),
  removeItem: (key) => change(() => pageStorage.removeItem(key)),
  getAllKeys: async () => pageStorage.keys(),
  multiGet: async (keys) => keys.map((key) => [key, pageStorage.getItem(key)]),
  multiSet: (pairs) =>
    change(() => {
      for (const [key, value] of pairs) pageStorage.setItem(key, value);
    }),
  multiRemove: (keys) => change(() => keys.forEach(pageStorage.removeItem)),
  clear: () => change(() => pageStorage.keys().forEach(pageStorage.removeItem)),
};

/** What a tab still has to keep, or to take away, after another one has changed the login is not the next member's. */
async function change(run: () => void): Promise<void> {
  if (!sharedSession.isOver()) run();
}
