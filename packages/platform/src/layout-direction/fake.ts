import type { LayoutDirection, LayoutDirectionRootProps, LeftToRightProps } from './types';

export const fakeLayoutDirection = {
  isRTL: false,
  reloads: 0,
  reset() {
    fakeLayoutDirection.isRTL = false;
    fakeLayoutDirection.reloads = 0;
  },
};

export const layoutDirection: LayoutDirection = {
  isRTL: () => fakeLayoutDirection.isRTL,
  setRTL(isRTL) {
    fakeLayoutDirection.isRTL = isRTL;
  },
  setLanguage: () => undefined,
  reloadApp() {
    fakeLayoutDirection.reloads += 1;
  },
};

export function LayoutDirectionRoot({ children }: LayoutDirectionRootProps) {
  return children;
}

export function LeftToRight({ children }: LeftToRightProps) {
  return children;
}
