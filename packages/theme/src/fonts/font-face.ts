import type { TextStyle } from 'react-native';
import type { FontMap } from '../type-styles/font-weight';
import { cssFamily } from './css-family';
import { appFonts, appRtlFonts, orvaneCreshFonts, wendrilFonts } from './font-maps';

/** The display face comes in one weight, whatever a title asks for. */
const DISPLAY = 'GTSuperDisplay-Regular';
const displayFonts: FontMap = { light: DISPLAY, regular: DISPLAY, medium: DISPLAY, semibold: DISPLAY, bold: DISPLAY };

const families = new Map<string, FontMap>([
  ['Sofia Pro', appFonts],
  [DISPLAY, displayFonts],
  ['UniversLight', wendrilFonts],
  ['UniversItalic', wendrilFonts],
  ['UniversBold', wendrilFonts],
]);
for (const fonts of [appFonts, appRtlFonts, orvaneCreshFonts, wendrilFonts]) {
  for (const family of facesOf(fonts)) families.set(family, fonts);
}

/** Italics exist in the regular weight, and not in Hebrew. */
const italics = new Map([
  [appFonts, 'sofiapro-italic'],
  [orvaneCreshFonts, 'OrvaneClinicSans-Italic'],
  [wendrilFonts, 'Univers Italic'],
]);

function facesOf(fonts: FontMap): string[] {
  return [fonts.light, fonts.regular, fonts.medium, fonts.semibold, fonts.bold];
}

const WEIGHTS: Record<string, 'light' | 'regular' | 'medium' | 'semibold' | 'bold'> = {
  100: 'light',
  200: 'light',
  300: 'light',
  400: 'regular',
  normal: 'regular',
  500: 'medium',
  600: 'semibold',
  700: 'bold',
  bold: 'bold',
  800: 'bold',
  900: 'bold',
};

/**
 * Each weight and slant of a font is a family of its own. A weight asked for beside a family would make phones fall
 * back to the system's font, and browsers smear the letters; this picks the family that is drawn in that weight.
 */
export function withFontFace(style: TextStyle): TextStyle {
  const { fontFamily, fontWeight, fontStyle, ...rest } = style;
  const fonts = fontFamily && families.get(plainName(fontFamily));
  if (!fonts || !(fontWeight || fontStyle)) return style;
  const italic = fontStyle === 'italic' ? italics.get(fonts) : undefined;
  const weight = fontWeight && WEIGHTS[fontWeight];
  const face = italic ?? (weight && fonts[weight]);
  return { ...rest, fontFamily: face ? cssFamily(face) : fontFamily };
}

/** The family and the others that its weights are drawn in. */
export function relatedFamilies(fontFamily: string): string[] {
  const family = plainName(fontFamily);
  const fonts = families.get(family);
  return fonts ? [family, ...facesOf(fonts), italics.get(fonts) ?? family] : [family];
}

function plainName(fontFamily: string): string {
  return fontFamily.replaceAll('"', '');
}
