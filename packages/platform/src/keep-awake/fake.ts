import type { KeepAwake } from './types';

/** Tags that keep the screen on now. */
export const fakeKeepAwake = { tags: new Set<string>() };

export const keepAwake: KeepAwake = {
  activate(tag) {
    fakeKeepAwake.tags.add(tag);
  },
  deactivate(tag) {
    fakeKeepAwake.tags.delete(tag);
  },
};
