import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';
import type { EditionTheme } from './edition-theme';
import { createOrvaneCreshTheme } from './editions/create-orvane-cresh-theme';
import { createWendrilTheme } from './editions/create-wendril-theme';
import { createZelkTheme } from './editions/create-zelk-theme';
import { createZelk2Theme } from './editions/create-zelk2-theme';
import { defaultFonts } from './fonts/font-maps';
import type { FontMap } from './type-styles/font-weight';

/** The theme of the build's edition. Two partners bring fonts of their own and leave the given ones unused. */
export function createTheme(fonts: FontMap = defaultFonts, rtlFonts: FontMap = defaultFonts): EditionTheme {
  switch (Container.getInstance(Ids.Vezodadev).getPartnerType()) {
    case PartnerType.PRAVEL:
      return createZelk2Theme(fonts, rtlFonts);
    case PartnerType.ORVANE_CRESH:
      return createOrvaneCreshTheme();
    case PartnerType.WENDRIL:
      return createWendrilTheme();
    default:
      return createZelkTheme(fonts, rtlFonts);
  }
}
