import type { Fonts } from './types';

export const fakeFonts = { loaded: new Set<string>() };

export const fonts: Fonts = {
  async load(families) {
    for (const family of Object.keys(families)) fakeFonts.loaded.add(family);
  },
};
