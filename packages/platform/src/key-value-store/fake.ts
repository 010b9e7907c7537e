import { sharedSession } from '../shared-session/fake';
import type { KeyValueStore } from './types';

export const fakeKeyValueStore = {
  items: new Map<string, string>(),
  /** While set, every operation rejects with it. */
  error: undefined as Error | undefined,
  reset() {
    fakeKeyValueStore.items.clear();
    fakeKeyValueStore.error = undefined;
  },
};

async function use<Result>(operation: (items: Map<string, string>) => Result): Promise<Result> {
  if (fakeKeyValueStore.error) throw fakeKeyValueStore.error;
  return operation(fakeKeyValueStore.items);
}

/** As in a browser, where a tab keeps nothing after another one has changed the login. */
const change = (operation: (items: Map<string, string>) => void) =>
  use((items) => {
    if (!sharedSession.isOver()) operation(items);
  });

export const keyValueStore: KeyValueStore = {
  getItem: (key) => use((items) => items.get(key) ?? null),
  setItem: (key, value) => change((items) => items.set(key, value)),
  removeItem: (key) => change((items) => items.delete(key)),
  getAllKeys: () => use((items) => [...items.keys()]),
  multiGet: (keys) => use((items) => keys.map((key) => [key, items.get(key) ?? null])),
  multiSet: (pairs) =>
    change((items) => {
      for (const [key, value] of pairs) items.set(key, value);
    }),
  multiRemove: (keys) =>
    change((items) => {
      for (const key of keys) items.delete(key);
    }),
  clear: () => change((items) => items.clear()),
};
