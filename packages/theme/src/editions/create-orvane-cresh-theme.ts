import type { EditionTheme } from '../edition-theme';
import { clinicFonts } from '../fonts/font-maps';
import { clinicFontTable } from '../fonts/font-tables';
import { blackCheckboxes } from '../icons/checkboxes';
import { clinicPalette } from '../palettes/clinic';
import { clinicDefinitions } from '../type-styles/clinic-definitions';
import type { FontMap } from '../type-styles/font-weight';
import { createEditionTheme } from './create-edition-theme';

export function createOrvaneCreshTheme(fonts: FontMap = clinicFonts, rtlFonts: FontMap = clinicFonts): EditionTheme {
  return createEditionTheme({
    palette: clinicPalette,
    definitions: clinicDefinitions,
    fonts,
    rtlFonts,
    fontTable: clinicFontTable,
    icons: blackCheckboxes,
  });
}
