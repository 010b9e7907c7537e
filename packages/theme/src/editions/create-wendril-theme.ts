import type { EditionTheme } from '../edition-theme';
import { hospitalNetworkFonts } from '../fonts/font-maps';
import { hospitalNetworkFontTable } from '../fonts/font-tables';
import { blackCheckboxes } from '../icons/checkboxes';
import { hospitalNetworkPalette } from '../palettes/hospital-network';
import type { FontMap } from '../type-styles/font-weight';
import { hospitalNetworkDefinitions } from '../type-styles/hospital-network-definitions';
import { createEditionTheme } from './create-edition-theme';

export function createWendrilTheme(
  fonts: FontMap = hospitalNetworkFonts,
  rtlFonts: FontMap = hospitalNetworkFonts,
): EditionTheme {
  return createEditionTheme({
    palette: hospitalNetworkPalette,
    definitions: hospitalNetworkDefinitions,
    fonts,
    rtlFonts,
    fontTable: hospitalNetworkFontTable,
    icons: blackCheckboxes,
  });
}
