/** What the browser's history keeps with the entry on which the app stands. */
interface AppEntry {
  /** From 1, as `history.length` counts. */
  place: number;
  /** How many entries the app keeps below this one. */
  below: number;
}

/** An entry of a former release has no `below`, and counts as any page's. */
export const isAppEntry = (state: unknown): state is AppEntry =>
  typeof state === 'object' && state !== null && 'below' in state;

/** A page learns its place only from an entry that it has just added: no other is behind that one. */
export function addAppEntry(address: string, below: number): void {
  history.pushState(null, '', address);
  history.replaceState({ place: history.length, below } satisfies AppEntry, '');
}

/**
 * The pages that were opened in a frame leave entries behind, and each would swallow a press of the browser's Back. Once
 * the frame is gone, the app returns to its own entry below them.
 */
export function returnToAppEntry(): void {
  const { state } = history;
  // A restored tab may have fewer entries than before.
  if (!isAppEntry(state) || history.length <= state.place) return;
  history.pushState(state, '');
  history.go(state.place - history.length);
}
