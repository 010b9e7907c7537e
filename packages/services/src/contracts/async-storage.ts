import type { KeyValueStore } from '#/platform/src/key-value-store/types';

/** Implemented in `platform/src/key-value-store`. */
export type AsyncStorage = KeyValueStore;
