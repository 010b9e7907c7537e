import type { Theme } from '#/theme/src/merge-theme';
import { contrast, READABLE } from '#/theme/src/palettes/contrast';
import { Color, type ColorName } from '../color';
import { colorFromTheme } from './color-from-theme';

/** White for texts on a colour that editions choose freely, and dark where it is too bright for white. */
export function readableColor(theme: Theme, ground: ColorName): ColorName {
  const [white, behind] = [Color.TextOverAction, ground].map((name) => colorFromTheme(theme, name));
  return white && behind && contrast(white, behind) < READABLE ? Color.TextGeneral : Color.TextOverAction;
}
