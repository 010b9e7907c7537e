/*
 * Describes a type style by weight and size, leaving the font family to be resolved later.
 */
import type { FaceName } from './font-weight';

export interface TypographyDefinition {
  fontWeight: FaceName;
  fontSize: number;
  lineHeight?: number;
  fontFamily?: string;
}

export function createTypographyDefinition(
  fontWeight: FaceName,
  fontSize: number,
  lineHeight?: number,
  fontFamily?: string,
): TypographyDefinition {
  const definition = { fontWeight, fontSize, lineHeight };
  // Without a family the key is absent, not undefined; an omitted lineHeight does stay as an
  // undefined key.
  return fontFamily ? { ...definition, fontFamily } : definition;
}
