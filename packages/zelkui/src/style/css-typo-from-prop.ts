import type { Theme } from '#/theme/src/merge-theme';
import type { TypographyName } from '../typography';
import { rawTypoFromTheme } from './raw-typo-from-theme';

/** For styled components: font family, size and line height of the type style that the element holds in a property. */
export function cssTypoFromProp<Prop extends string>(prop: Prop) {
  return (props: { theme: Theme } & { [name in Prop]?: TypographyName }) =>
    rawTypoFromTheme(props.theme, props[prop]).css;
}
