import { randomBytes, randomUUID } from 'node:crypto';
import type { Random } from './types';

export const fakeRandom = {
  /** Handed out first, in this order. */
  uuids: [] as string[],
};

export const random: Random = {
  bytes: (count) => new Uint8Array(randomBytes(count)),
  uuid: () => fakeRandom.uuids.shift() ?? randomUUID(),
};
