/*
 * Builds a theme from the main palette, the main type definitions and the app fonts. It passes no
 * icons, so the shared ones stand as they are.
 */
import type { EditionTheme } from '../edition-theme';
import { appFonts } from '../fonts/font-maps';
import { appFontTable } from '../fonts/font-tables';
import { mainPalette } from '../palettes/main';
import type { FontMap } from '../type-styles/font-weight';
import { mainDefinitions } from '../type-styles/main-definitions';
import { createEditionTheme } from './create-edition-theme';

export function createZelkTheme(fonts: FontMap = appFonts, rtlFonts: FontMap = appFonts): EditionTheme {
  return createEditionTheme({
    palette: mainPalette,
    definitions: mainDefinitions,
    fonts,
    rtlFonts,
    fontTable: appFontTable,
  });
}
