/*
 * Describes the object that createEditionTheme builds for an edition: colours, icons, spacing, a
 * font table and two sets of type styles, the second made from the right-to-left definitions.
 */
import type { FontTable } from './fonts/font-tables';
import type { IconTable } from './icons/icon-entry';
import type { legacyColors } from './palettes/legacy-colors';
import type { Palette } from './palettes/palette';
import type { SpecialColors } from './palettes/special-colors';
import type { TypeStyles } from './type-styles/type-style';

/** What an edition's factory returns. */
export interface EditionTheme {
  colors: typeof legacyColors;
  zelkui_colors: { styleSafe: Palette; special: SpecialColors };
  zelkui_colors_v2: { styleSafeV2: Record<string, string> };
  zelkui_icons: IconTable;
  zelkui_typos: TypeStyles;
  zelkui_typos_rtl: TypeStyles;
  space: readonly number[];
  zelkui_fonts: FontTable;
}
