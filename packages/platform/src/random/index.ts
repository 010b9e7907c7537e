import { getRandomValues, randomUUID } from 'expo-crypto';
import type { Random } from './types';

export const random: Random = {
  // Not getRandomBytes, which falls back to Math.random while developing.
  bytes: (count) => getRandomValues(new Uint8Array(count)),
  uuid: () => randomUUID(),
};
