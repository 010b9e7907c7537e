import type { Theme } from '#/theme/src/merge-theme';
import type { ColorName } from '../color';

/** The colour of a name in the theme; nothing without a name, or for one that the edition's palette leaves out. */
export function colorFromTheme(theme: Theme, name: ColorName | undefined, opacity?: number): string | undefined {
  const color = name && theme.zelkui_colors[name];
  return color && opacity !== undefined ? withOpacity(color, opacity) : color;
}

function withOpacity(color: string, opacity: number): string {
  const [red, green, blue] = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  return `rgba(${red}, ${green}, ${blue}, ${opacity})`;
}
