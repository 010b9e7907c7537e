/*
 * Assembles a theme from the parts in which editions differ and the tables they share, such as the
 * legacy colours, the special colours and the spacing. Type styles are converted at once, while
 * the icon table is merged on its first read and then kept for that theme.
 */
import type { EditionTheme } from '../edition-theme';
import type { FontTable } from '../fonts/font-tables';
import type { IconTable } from '../icons/icon-entry';
import { sharedIcons } from '../icons/shared-icons';
import { legacyColors } from '../palettes/legacy-colors';
import type { Palette } from '../palettes/palette';
import { specialColors } from '../palettes/special-colors';
import { space } from '../space';
import type { FontMap } from '../type-styles/font-weight';
import { rtlDefinitions } from '../type-styles/rtl-definitions';
import { typoDefinitionsToSpecs } from '../type-styles/type-style';
import type { TypographyDefinition } from '../type-styles/typography-definition';

interface EditionParts {
  palette: Palette;
  definitions: Record<string, TypographyDefinition>;
  fonts: FontMap;
  rtlFonts: FontMap;
  fontTable: FontTable;
  /** Laid over the shared icons. */
  icons?: IconTable;
}

/** What the editions' factories have in common. */
export function createEditionTheme(parts: EditionParts): EditionTheme {
  // Belongs to one call, so each theme keeps a merged table of its own.
  let icons: IconTable | undefined;
  return {
    colors: legacyColors,
    zelkui_colors: { styleSafe: parts.palette, special: specialColors },
    zelkui_colors_v2: { styleSafeV2: {} },
    // There are hundreds, and the app's first picture needs none.
    get zelkui_icons() {
      // On a clash of names the edition's icon wins, because it is spread last; spreading
      // undefined adds nothing. Copying the theme with a spread also reads this getter and builds
      // the table then.
      icons ??= { ...sharedIcons, ...parts.icons };
      return icons;
    },
    zelkui_typos: typoDefinitionsToSpecs(parts.definitions, parts.fonts),
    zelkui_typos_rtl: typoDefinitionsToSpecs(rtlDefinitions, parts.rtlFonts),
    space,
    zelkui_fonts: parts.fontTable,
  };
}
