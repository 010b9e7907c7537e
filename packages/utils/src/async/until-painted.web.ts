/** In the background nothing is painted, and nobody waits for it. */
const LONGEST = 100;

/** Resolves when what has just been changed can be seen. A page paints only between two pieces of the app's work. */
export function untilPainted(): Promise<void> {
  return new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, LONGEST);
  });
}
