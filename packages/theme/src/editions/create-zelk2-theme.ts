import type { EditionTheme } from '../edition-theme';
import { appFonts } from '../fonts/font-maps';
import { appFontTable } from '../fonts/font-tables';
import { redCheckboxes } from '../icons/checkboxes';
import { medicalCentrePalette } from '../palettes/medical-centre';
import type { FontMap } from '../type-styles/font-weight';
import { mainDefinitions } from '../type-styles/main-definitions';
import { createEditionTheme } from './create-edition-theme';

export function createZelk2Theme(fonts: FontMap = appFonts, rtlFonts: FontMap = appFonts): EditionTheme {
  return createEditionTheme({
    palette: medicalCentrePalette,
    definitions: mainDefinitions,
    fonts,
    rtlFonts,
    fontTable: appFontTable,
    icons: redCheckboxes,
  });
}
