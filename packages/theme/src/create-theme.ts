/*
 * Picks the theme builder of the current edition and calls it with the fonts for both writing
 * directions. Nothing is kept between calls, so each one follows the edition of that moment and
 * builds anew; `getAppTheme` is what holds on to a result.
 */
import { ofEdition } from '#/utils/src/editions/of-edition';
import type { PartnerType } from '#/wire/src/editions';
import type { EditionTheme } from './edition-theme';
import { createOrvaneCreshTheme } from './editions/create-orvane-cresh-theme';
import { createWendrilTheme } from './editions/create-wendril-theme';
import { createZelkTheme } from './editions/create-zelk-theme';
import { createZelk2Theme } from './editions/create-zelk2-theme';
import { defaultFonts } from './fonts/font-maps';
import type { FontMap } from './type-styles/font-weight';

type CreateTheme = (fonts: FontMap, rtlFonts: FontMap) => EditionTheme;

/** Two partners bring fonts of their own and leave the given ones unused. */
const themes: Record<PartnerType, CreateTheme> = {
  zelk: createZelkTheme,
  pravel: createZelk2Theme,
  // The arrow drops both arguments, so fonts passed to `createTheme` have no effect here.
  orvane_cresh: () => createOrvaneCreshTheme(),
  wendril: () => createWendrilTheme(),
};

/** The theme of the build's edition. */
export function createTheme(fonts: FontMap = defaultFonts, rtlFonts: FontMap = defaultFonts): EditionTheme {
  return ofEdition(themes)(fonts, rtlFonts);
}
