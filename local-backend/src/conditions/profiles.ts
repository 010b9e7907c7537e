/*
 * Merges the condition profiles of eight body areas into one lookup table, keyed by condition
 * code, and offers a guard that tells whether a string is one of its keys. The table is built
 * once, when the module loads, and the guard reads that same object. A caller with an arbitrary
 * string runs the guard first. When it returns true, the string is narrowed to ConditionCode and
 * can index the table without a cast.
 */
import type { ConditionCode } from '../interviews/conditions';
import type { ConditionProfile } from './condition-profile';
import { airways } from './profiles/airways';
import { back } from './profiles/back';
import { belly } from './profiles/belly';
import { bladder } from './profiles/bladder';
import { ears } from './profiles/ears';
import { head } from './profiles/head';
import { medicines } from './profiles/medicines';
import { skin } from './profiles/skin';

/** Every condition that an interview can name has pages of its own. */
export const profiles: Record<ConditionCode, ConditionProfile> = {
  ...airways,
  ...back,
  ...belly,
  ...bladder,
  ...ears,
  ...head,
  ...medicines,
  ...skin,
};

/**
 * Narrows an arbitrary string to ConditionCode by looking for it among the keys of the merged
 * table, so a new profile is recognized without a second list to maintain. The type predicate is a
 * promise that the compiler doesn't check. It holds as long as each key in the area files is a
 * real ConditionCode: the annotation on the table demands every code, but TypeScript doesn't
 * report surplus keys that arrive through a spread. If two area files used the same key, the later
 * spread would silently win, so keys have to be unique across them.
 */
export function hasProfile(code: string): code is ConditionCode {
  // Only own keys count. With the in operator, inherited names such as 'toString' or 'constructor'
  // would pass as conditions. The match is exact and case-sensitive: 'flu' gives true, while 'Flu'
  // and 'common cold' give false.
  return Object.hasOwn(profiles, code);
}
