import type { SplashScreen } from './types';

export const fakeSplashScreen = { isVisible: true };

export const splashScreen: SplashScreen = {
  async hide() {
    fakeSplashScreen.isVisible = false;
  },
};
