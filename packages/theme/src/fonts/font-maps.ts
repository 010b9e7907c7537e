/*
 * Says which family stands for which weight of a font. The maps feed the type styles and the
 * lookup in font-face.ts, and a font that lacks a weight repeats a neighbouring family.
 */
import type { FontMap } from '../type-styles/font-weight';

/**
 * font-face.ts keys its italics by this object itself, not by its contents.
 */
export const appFonts: FontMap = {
  regular: 'sofiapro-regular',
  light: 'sofiapro-light',
  medium: 'sofiapro-medium',
  semibold: 'sofiapro-semibold',
  bold: 'sofiapro-bold',
  gt_super_display: 'GTSuperDisplay-Regular',
};

/**
 * Semibold shares the bold family, so weight 600 is drawn in PloniDL1.1AAA-Bold.
 */
export const appRtlFonts: FontMap = {
  regular: 'PloniDL1.1AAA-Regular',
  light: 'PloniDL1.1AAA-Light',
  medium: 'PloniDL1.1AAA-Medium',
  semibold: 'PloniDL1.1AAA-Bold',
  bold: 'PloniDL1.1AAA-Bold',
};

/** For callers of the theme chooser that bring no fonts of their own. */
export const defaultFonts: FontMap = {
  ...appFonts,
  univers_regular: 'Univers',
  univers_light: 'Univers Light',
  univers_bold: 'UniversBold',
};

/**
 * Weight 500 resolves to the regular family here and 600 to the bold one.
 */
export const orvaneCreshFonts: FontMap = {
  regular: 'OrvaneClinicSans-Regular',
  light: 'OrvaneClinicSans-Light',
  medium: 'OrvaneClinicSans-Regular',
  semibold: 'OrvaneClinicSans-Bold',
  bold: 'OrvaneClinicSans-Bold',
  gt_super_display: 'GTSuperDisplay-Regular',
};

export const wendrilFonts: FontMap = {
  regular: 'Univers',
  italic: 'Univers Italic',
  light: 'Univers Light',
  medium: 'Univers',
  semibold: 'Univers Bold',
  bold: 'Univers Bold',
  gt_super_display: 'GTSuperDisplay-Regular',
};
