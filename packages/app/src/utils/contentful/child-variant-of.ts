import { capitalizeFirstLetter } from '#/utils/src/text/capitalize-first-letter';

/** "appStrings" gives "pedsAppStrings", the type of the same texts as they address a child or its guardian. */
export function childVariantOf(type: string): string {
  return `peds${capitalizeFirstLetter(type)}`;
}
