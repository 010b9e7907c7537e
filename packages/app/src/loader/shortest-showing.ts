/** Long enough to be seen, not to flash. */
export const SHORTEST_SHOWING = 1000;

let shownAt: number | undefined;

/** Resolves when the loader has been on the screen for long enough. */
export function shortestShowing(): Promise<void> {
  const shownFor = shownAt === undefined ? 0 : Date.now() - shownAt;
  return new Promise((resolve) => setTimeout(resolve, SHORTEST_SHOWING - shownFor));
}

/** A browser shows the loader before the app is there, and that time counts. */
export function noteEarlyShowing(): void {
  shownAt = Date.now();
}
