/** Ends the app with an error that nothing catches, to see the crash report arrive. */
export function forceCrash(): void {
  setTimeout(() => {
    throw new Error('The app was asked to crash');
  }, 0);
}
