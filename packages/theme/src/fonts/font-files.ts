/*
 * Ties the family names used in styles to the font assets that draw them, and picks the ones a
 * theme needs. fontFilesOf gathers names from the theme's type styles, its font table and the
 * chips, widens each one to its other weights through relatedFamilies, and returns the matching
 * entries for loading. The table's keys also form the type that the font tables are checked
 * against.
 */
import { Figtree_300Light } from '@expo-google-fonts/figtree/300Light';
import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_400Regular_Italic } from '@expo-google-fonts/figtree/400Regular_Italic';
import { Figtree_500Medium } from '@expo-google-fonts/figtree/500Medium';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { Fraunces_500Medium } from '@expo-google-fonts/fraunces/500Medium';
import { HankenGrotesk_300Light } from '@expo-google-fonts/hanken-grotesk/300Light';
import { HankenGrotesk_400Regular } from '@expo-google-fonts/hanken-grotesk/400Regular';
import { HankenGrotesk_400Regular_Italic } from '@expo-google-fonts/hanken-grotesk/400Regular_Italic';
import { HankenGrotesk_700Bold } from '@expo-google-fonts/hanken-grotesk/700Bold';
import { Heebo_300Light } from '@expo-google-fonts/heebo/300Light';
import { Heebo_400Regular } from '@expo-google-fonts/heebo/400Regular';
import { Heebo_500Medium } from '@expo-google-fonts/heebo/500Medium';
import { Heebo_700Bold } from '@expo-google-fonts/heebo/700Bold';
import { PublicSans_300Light } from '@expo-google-fonts/public-sans/300Light';
import { PublicSans_400Regular } from '@expo-google-fonts/public-sans/400Regular';
import { PublicSans_400Regular_Italic } from '@expo-google-fonts/public-sans/400Regular_Italic';
import { PublicSans_700Bold } from '@expo-google-fonts/public-sans/700Bold';
import type { Theme } from '../merge-theme';
import { relatedFamilies } from './font-face';

/** The families that screens name, drawn in free faces (SIL Open Font License; each package carries its text). */
const fontFiles = {
  'sofiapro-light': Figtree_300Light,
  'sofiapro-regular': Figtree_400Regular,
  'sofiapro-italic': Figtree_400Regular_Italic,
  'sofiapro-medium': Figtree_500Medium,
  'sofiapro-semibold': Figtree_600SemiBold,
  'sofiapro-bold': Figtree_700Bold,
  'Sofia Pro': Figtree_400Regular,
  'GTSuperDisplay-Regular': Fraunces_500Medium,
  'PloniDL1.1AAA-Light': Heebo_300Light,
  'PloniDL1.1AAA-Regular': Heebo_400Regular,
  'PloniDL1.1AAA-Medium': Heebo_500Medium,
  'PloniDL1.1AAA-Bold': Heebo_700Bold,
  'OrvaneClinicSans-Light': PublicSans_300Light,
  'OrvaneClinicSans-Regular': PublicSans_400Regular,
  'OrvaneClinicSans-Italic': PublicSans_400Regular_Italic,
  'OrvaneClinicSans-Bold': PublicSans_700Bold,
  Univers: HankenGrotesk_400Regular,
  'Univers Light': HankenGrotesk_300Light,
  'Univers Italic': HankenGrotesk_400Regular_Italic,
  'Univers Bold': HankenGrotesk_700Bold,
  UniversLight: HankenGrotesk_300Light,
  UniversItalic: HankenGrotesk_400Regular_Italic,
  UniversBold: HankenGrotesk_700Bold,
} satisfies Record<string, number>;

/**
 * Taken from the table's keys, so a font table that names a family without a file fails to
 * compile. This depends on satisfies above: annotating the table as Record<string, number> would
 * widen its keys to string.
 */
export type FontFamily = keyof typeof fontFiles;

/** Chips are set in this family in every edition. */
const CHIP_FAMILY = 'Sofia Pro';

/** The files that a theme can ask for; the other editions' stay unloaded. */
export function fontFilesOf(theme: Theme): Record<string, number> {
  // Names come from zelkui_typos alone; a family used only in zelkui_typos_rtl is not added by
  // this line.
  const named = Object.values(theme.zelkui_typos).map(({ raw }) => raw.fontFamily);
  // withFontFace may swap a family for a sibling when a style asks for a weight or slant, so the
  // siblings have to be loaded too. 'Sofia Pro', for example, brings in the light, regular,
  // medium, semibold, bold and italic sofiapro families. The Set drops the repeats.
  const families = new Set([...named, ...Object.values(theme.zelkui_fonts), CHIP_FAMILY].flatMap(relatedFamilies));
  // The filter runs over the table and not over the names, so a name without a file, such as a
  // system font, simply drops out.
  return Object.fromEntries(Object.entries(fontFiles).filter(([family]) => families.has(family)));
}
