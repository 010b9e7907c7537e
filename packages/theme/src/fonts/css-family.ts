/** A font family as styles take it. */
export function cssFamily(family: string): string {
  return family;
}
