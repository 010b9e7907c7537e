import type { HapticFeedback, Haptics } from './types';

export const fakeHaptics = { triggered: [] as HapticFeedback[] };

export const haptics: Haptics = {
  trigger(feedback) {
    fakeHaptics.triggered.push(feedback);
  },
};
