/** Browsers ignore a family whose name is no identifier, unless it stands in quotes. */
export function cssFamily(family: string): string {
  return /^[a-z_-][\w -]*$/i.test(family) ? family : `"${family}"`;
}
