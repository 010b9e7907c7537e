import { PartnerType } from '#/wire/src/editions';

interface ThemeFonts {
  zelkui_fonts: { Univers?: string; GTSuperDisplay: string; SofiaproRegular: string };
}

/** Font family of the edition's titles. */
export function getFontBasedOnPartner({ zelkui_fonts }: ThemeFonts, edition: PartnerType | undefined): string {
  switch (edition) {
    case PartnerType.WENDRIL:
      return zelkui_fonts.Univers ?? zelkui_fonts.SofiaproRegular;
    case PartnerType.PRAVEL:
    case PartnerType.ORVANE_CRESH:
      return zelkui_fonts.GTSuperDisplay;
    default:
      return zelkui_fonts.SofiaproRegular;
  }
}
