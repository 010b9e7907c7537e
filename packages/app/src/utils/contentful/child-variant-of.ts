/** "appStrings" gives "pedsAppStrings", the type of the same texts as they address a child or its guardian. */
export function childVariantOf(type: string): string {
  return `peds${type.charAt(0).toUpperCase()}${type.slice(1)}`;
}
