import type { ViewStyle } from 'react-native';
import type { Theme } from '#/theme/src/merge-theme';
import { Color } from '../color';
import { colorFromTheme } from './color-from-theme';

/** What a header casts on its screen. In a browser the parts of a shadow count only where they stand in one style. */
export function barShadow(theme: Theme, isCast: boolean): ViewStyle {
  return {
    shadowColor: isCast ? colorFromTheme(theme, Color.TextAdmin) : 'transparent',
    shadowOpacity: 0.1,
    shadowRadius: 2,
    shadowOffset: { width: 0, height: 4 },
    zIndex: 5,
    elevation: 5,
  };
}
