import type { RuntimeKey } from './contracts/content';

/** Takes a key unchecked, such as one that a service has sent. Tests tell of a text that is missing. */
export const runtimeKey = (key: string) => key as RuntimeKey;
