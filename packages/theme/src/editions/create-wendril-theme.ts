/*
 * Builds a theme from the Wendril palette, type definitions and font table, with black checkboxes.
 * Both parameters default to the same map, so right-to-left type styles also use the Wendril fonts
 * unless a caller passes another map.
 */
import type { EditionTheme } from '../edition-theme';
import { wendrilFonts } from '../fonts/font-maps';
import { wendrilFontTable } from '../fonts/font-tables';
import { blackCheckboxes } from '../icons/checkboxes';
import { wendrilPalette } from '../palettes/wendril';
import type { FontMap } from '../type-styles/font-weight';
import { wendrilDefinitions } from '../type-styles/wendril-definitions';
import { createEditionTheme } from './create-edition-theme';

export function createWendrilTheme(fonts: FontMap = wendrilFonts, rtlFonts: FontMap = wendrilFonts): EditionTheme {
  return createEditionTheme({
    palette: wendrilPalette,
    definitions: wendrilDefinitions,
    fonts,
    rtlFonts,
    fontTable: wendrilFontTable,
    icons: blackCheckboxes,
  });
}
