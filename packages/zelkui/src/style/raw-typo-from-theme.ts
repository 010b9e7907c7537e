import type { Theme } from '#/theme/src/merge-theme';
import type { TypeStyle } from '#/theme/src/type-styles/type-style';
import { Typography, type TypographyName } from '../typography';

/** The type style of a name; `raw` styles elements that the styling layer does not reach. */
export function rawTypoFromTheme(theme: Theme, name: TypographyName = Typography.SystemRegular): TypeStyle {
  const typo = theme.zelkui_typos[name] ?? theme.zelkui_typos[Typography.SystemRegular];
  if (!typo) throw new Error('The theme has no type styles');
  return typo;
}
