import type { TextStyle } from 'react-native';
import { withFontFace } from '#/theme/src/fonts/font-face';

/** The font as it is drawn. Phones enlarge it by themselves, up to the text's `maxFontSizeMultiplier`. */
export function fontForReader(style: TextStyle, _largest?: number | null): TextStyle {
  return withFontFace(style);
}
