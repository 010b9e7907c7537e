import { hiding } from './splash-cover';
import type { SplashScreen } from './types';

export const splashScreen: SplashScreen = {
  hide: async () => hiding.emit(),
};
