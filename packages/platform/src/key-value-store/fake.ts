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

export const keyValueStore: KeyValueStore = {
  getItem: (key) => use((items) => items.get(key) ?? null),
  setItem: (key, value) => use((items) => void items.set(key, value)),
  removeItem: (key) => use((items) => void items.delete(key)),
  getAllKeys: () => use((items) => [...items.keys()]),
  multiGet: (keys) => use((items) => keys.map((key) => [key, items.get(key) ?? null])),
  multiSet: (pairs) =>
    use((items) => {
      for (const [key, value] of pairs) items.set(key, value);
    }),
  multiRemove: (keys) =>
    use((items) => {
      for (const key of keys) items.delete(key);
    }),
  clear: () => use((items) => items.clear()),
};
