/*
 * Picks the font family of titles by edition from those that the theme holds. The record's type
 * demands an entry for each edition, so a new one does not compile without its choice.
 */
import { PartnerType } from '#/wire/src/editions';

interface ThemeFonts {
  zelkui_fonts: { Univers?: string; GTSuperDisplay: string; SofiaproRegular: string };
}

const titleFonts: Record<PartnerType, (fonts: ThemeFonts['zelkui_fonts']) => string> = {
  zelk: ({ SofiaproRegular }) => SofiaproRegular,
  pravel: ({ GTSuperDisplay }) => GTSuperDisplay,
  orvane_cresh: ({ GTSuperDisplay }) => GTSuperDisplay,
  // Univers is optional in a theme, hence the second choice.
  wendril: ({ Univers, SofiaproRegular }) => Univers ?? SofiaproRegular,
};

/** Font family of the edition's titles. */
export function getFontBasedOnPartner({ zelkui_fonts }: ThemeFonts, edition: PartnerType = PartnerType.Zelk): string {
  return titleFonts[edition](zelkui_fonts);
}
