import type { Sounds } from './types';

export const fakeSounds = {
  /** How often each file was played. */
  played: new Map<number, number>(),
  /** While set, loading rejects with it. */
  error: undefined as Error | undefined,
  reset() {
    fakeSounds.played.clear();
    fakeSounds.error = undefined;
  },
};

export const sounds: Sounds = {
  async load(file) {
    if (fakeSounds.error) throw fakeSounds.error;
    return {
      async play() {
        fakeSounds.played.set(file, (fakeSounds.played.get(file) ?? 0) + 1);
      },
    };
  },
};
