/*
 * Differs from createZelkTheme in two parts, the palette and the red checkboxes. Type definitions,
 * default font maps and font table are the same, so a change to those reaches both themes.
 */
import type { EditionTheme } from '../edition-theme';
import { appFonts } from '../fonts/font-maps';
import { appFontTable } from '../fonts/font-tables';
import { redCheckboxes } from '../icons/checkboxes';
import { pravelPalette } from '../palettes/pravel';
import type { FontMap } from '../type-styles/font-weight';
import { mainDefinitions } from '../type-styles/main-definitions';
import { createEditionTheme } from './create-edition-theme';

export function createZelk2Theme(fonts: FontMap = appFonts, rtlFonts: FontMap = appFonts): EditionTheme {
  return createEditionTheme({
    palette: pravelPalette,
    definitions: mainDefinitions,
    fonts,
    rtlFonts,
    fontTable: appFontTable,
    icons: redCheckboxes,
  });
}
