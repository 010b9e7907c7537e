/** On a phone a drag cancels the press by itself. */
export function ignoreClickAfterDrag(_row: unknown): (() => void) | undefined {
  return undefined;
}
