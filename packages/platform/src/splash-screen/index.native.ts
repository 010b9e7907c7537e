import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { SplashScreen } from './types';

// Only before the first screen is drawn can the system still be told to wait.
void preventAutoHideAsync();

export const splashScreen: SplashScreen = {
  hide: () => hideAsync(),
};
