import { loadAsync } from 'expo-font';
import type { Fonts } from './types';

export const fonts: Fonts = {
  async load(families) {
    await Promise.allSettled(Object.entries(families).map(([family, file]) => loadAsync(family, file)));
  },
};
