import { seeded } from '../core/seeded';

/** Told to be terse, the backend says no more than it has to. */
export const manner = seeded(() => ({ isTerse: false }));
