import { reloadAppAsync } from 'expo';
import { I18nManager } from 'react-native';
import type { LayoutDirection, LayoutDirectionRootProps } from './types';

export const layoutDirection: LayoutDirection = {
  isRTL: () => I18nManager.isRTL,
  setRTL(isRTL) {
    // Not allowing it is what makes a phone set to Arabic or Hebrew lay out from left to right.
    I18nManager.allowRTL(isRTL);
    I18nManager.forceRTL(isRTL);
  },
  reloadApp() {
    void reloadAppAsync();
  },
};

export function LayoutDirectionRoot({ children }: LayoutDirectionRootProps) {
  return children;
}
