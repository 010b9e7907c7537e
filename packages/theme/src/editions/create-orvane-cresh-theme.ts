/*
 * Builds a theme from the Orvane Cresh palette, type definitions and font table, with black
 * checkboxes laid over the shared icons. Font maps passed by a caller change only the type styles;
 * the font table stays the same.
 */
import type { EditionTheme } from '../edition-theme';
import { orvaneCreshFonts } from '../fonts/font-maps';
import { orvaneCreshFontTable } from '../fonts/font-tables';
import { blackCheckboxes } from '../icons/checkboxes';
import { orvaneCreshPalette } from '../palettes/orvane-cresh';
import type { FontMap } from '../type-styles/font-weight';
import { orvaneCreshDefinitions } from '../type-styles/orvane-cresh-definitions';
import { createEditionTheme } from './create-edition-theme';

export function createOrvaneCreshTheme(
  fonts: FontMap = orvaneCreshFonts,
  rtlFonts: FontMap = orvaneCreshFonts,
): EditionTheme {
  return createEditionTheme({
    palette: orvaneCreshPalette,
    definitions: orvaneCreshDefinitions,
    fonts,
    rtlFonts,
    fontTable: orvaneCreshFontTable,
    icons: blackCheckboxes,
  });
}
