import type { KeyValueStore } from '#/platform/src/key-value-store/types';

export type AsyncStorage = KeyValueStore;
