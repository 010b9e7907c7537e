import { useDeferredValue } from 'react';

const DRAWN_AT_ONCE = 10;

/** The first items come at once and the others just after them, so that a long plan opens as fast as a short one. */
export function useLongList<Item>(items: Item[]): Item[] {
  return useDeferredValue(items, items.slice(0, DRAWN_AT_ONCE));
}
