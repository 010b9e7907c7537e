import { createTheme } from './create-theme';
import type { EditionTheme } from './edition-theme';
import { appFonts, appRtlFonts } from './fonts/font-maps';
import type { Palette } from './palettes/palette';
import type { SpecialColors } from './palettes/special-colors';
import { space } from './space';

type Kept = 'space' | 'colors' | 'zelkui_fonts' | 'zelkui_typos' | 'zelkui_typos_rtl' | 'zelkui_icons';

/** The theme as the provider takes it: palettes flat, both writing directions still side by side. */
export interface AppTheme extends Pick<EditionTheme, Kept> {
  zelkui_colors_special: SpecialColors;
  zelkui_colors: Palette;
  zelkui_colors_v2: Record<string, string>;
}

let appTheme: AppTheme | undefined;

/** Built at the first call, not at import: the edition is known once the services are registered. */
export function getAppTheme(): AppTheme {
  appTheme ??= toAppTheme(createTheme(appFonts, appRtlFonts));
  return appTheme;
}

export function toAppTheme(edition: EditionTheme): AppTheme {
  return {
    space,
    colors: edition.colors,
    zelkui_fonts: edition.zelkui_fonts,
    zelkui_typos: edition.zelkui_typos,
    zelkui_typos_rtl: edition.zelkui_typos_rtl,
    zelkui_colors_special: edition.zelkui_colors.special,
    zelkui_colors: edition.zelkui_colors.styleSafe,
    zelkui_colors_v2: edition.zelkui_colors_v2.styleSafeV2,
    get zelkui_icons() {
      return edition.zelkui_icons;
    },
  };
}
