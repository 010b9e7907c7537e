import { reloadAppAsync } from 'expo';
import { I18nManager, View } from 'react-native';
import { noteFollowedLink } from '../links/followed-link';
import type { LayoutDirection, LayoutDirectionRootProps, LeftToRightProps } from './types';

export const layoutDirection: LayoutDirection = {
  isRTL: () => I18nManager.isRTL,
  setRTL(isRTL) {
    // Not allowing it is what makes a phone set to Arabic or Hebrew lay out from left to right.
    I18nManager.allowRTL(isRTL);
    I18nManager.forceRTL(isRTL);
  },
  setLanguage: () => undefined,
  reloadApp() {
    noteFollowedLink()
      .catch(() => undefined)
      .finally(() => reloadAppAsync());
  },
};

export function LayoutDirectionRoot({ children }: LayoutDirectionRootProps) {
  return children;
}

export function LeftToRight({ style, children }: LeftToRightProps) {
  return <View style={[{ direction: 'ltr' }, style]}>{children}</View>;
}
