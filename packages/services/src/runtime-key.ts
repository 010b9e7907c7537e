import type { RuntimeKey } from './contracts/content';

/** For a text whose key depends on what a service has sent. Tests tell of one that is missing. */
export const runtimeKey = (key: string) => key as RuntimeKey;
