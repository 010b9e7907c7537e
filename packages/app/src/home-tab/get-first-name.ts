/**
 * Cuts the trimmed name at its first space: " Ana Rivera" gives "Ana", null gives undefined, and a
 * blank name gives an empty string.
 */
export function getFirstName(name: string | null | undefined): string | undefined {
  return name?.trim().split(' ')[0];
}
