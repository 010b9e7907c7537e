import type { TextStyle } from 'react-native';
import { withFontFace } from '#/theme/src/fonts/font-face';
import { maxFontSizeMultiplier } from './max-font-size-multiplier';

/** The size of letters in a browser whose user has set none. */
const COMMON_SIZE = 16;
let scale: number | undefined;

/** Browsers enlarge by themselves only what is measured in their own letters, and not in points. */
export function fontForReader(
  style: TextStyle,
  largest: number | null | undefined = maxFontSizeMultiplier(),
): TextStyle {
  scale ??= Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / COMMON_SIZE;
  const font = withFontFace(style);
  if (scale === 1) return font;
  const { fontSize, lineHeight } = font;
  const factor = Math.min(scale, largest ?? scale);
  return {
    ...font,
    ...(fontSize && { fontSize: fontSize * factor }),
    ...(lineHeight && { lineHeight: lineHeight * factor }),
  };
}
