import type { Theme } from '#/theme/src/merge-theme';
import { contrast, VISIBLE } from '#/theme/src/palettes/contrast';
import { Color } from '../color';
import { colorFromTheme } from './color-from-theme';

/** The outline of a control on white ground: the edition's own, unless it is too faint to show that there is one. */
export function controlBorder(theme: Theme): string | undefined {
  const own = colorFromTheme(theme, Color.InputBorder);
  return own && contrast(own, '#FFFFFF') >= VISIBLE ? own : colorFromTheme(theme, Color.Outline01);
}
