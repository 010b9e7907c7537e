import type { Theme } from '#/theme/src/merge-theme';
import type { ColorName } from '../color';
import { colorFromTheme } from './color-from-theme';

/** For styled components: the colour whose name the element holds in a property. */
export function colorFromProp<Prop extends string>(prop: Prop) {
  return (props: { theme: Theme } & { [name in Prop]?: ColorName }) => colorFromTheme(props.theme, props[prop]);
}
