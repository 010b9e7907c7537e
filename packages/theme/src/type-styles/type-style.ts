import { cssFamily } from '../fonts/css-family';
import type { FontMap } from './font-weight';
import type { TypographyDefinition } from './typography-definition';

/** One type style in two forms: for native styles, and for styled components. */
export interface TypeStyle {
  raw: { fontFamily: string; fontSize: number; lineHeight: number | undefined };
  css: string;
}

export type TypeStyles = Record<string, TypeStyle>;

export function createTypo(family: string, fontSize: number, lineHeight?: number): TypeStyle {
  const fontFamily = cssFamily(family);
  return {
    raw: { fontFamily, fontSize, lineHeight },
    css: `font-family: '${fontFamily}'; font-size: ${fontSize}px;${getLineHeight(lineHeight)}`,
  };
}

export function getLineHeight(lineHeight: number | undefined): string {
  return lineHeight ? ` line-height: ${lineHeight}px;` : '';
}

/** The family follows from the weight alone, so that one table of sizes serves the fonts of several editions. */
export function typoDefinitionsToSpecs(definitions: Record<string, TypographyDefinition>, fonts: FontMap): TypeStyles {
  return Object.fromEntries(
    Object.entries(definitions).map(([name, { fontWeight, fontSize, lineHeight }]) => [
      name,
      createTypo(fonts[fontWeight] ?? fonts.regular, fontSize, lineHeight),
    ]),
  );
}
