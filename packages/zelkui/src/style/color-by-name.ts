import type { Theme } from '#/theme/src/merge-theme';
import type { ColorName } from '../color';
import { colorFromTheme } from './color-from-theme';

/** For styled components: the colour is looked up when the element is drawn. */
export function colorByName(name: ColorName, opacity?: number) {
  return ({ theme }: { theme: Theme }) => colorFromTheme(theme, name, opacity);
}
