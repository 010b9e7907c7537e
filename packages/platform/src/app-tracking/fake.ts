import type { AppTracking } from './types';

export const fakeAppTracking = {
  isGranted: false,
  /** What the person answers when asked. */
  answer: true,
  requests: 0,
  reset() {
    Object.assign(fakeAppTracking, { isGranted: false, answer: true, requests: 0 });
  },
};

export const appTracking: AppTracking = {
  isGranted: async () => fakeAppTracking.isGranted,
  async request() {
    fakeAppTracking.requests += 1;
    fakeAppTracking.isGranted = fakeAppTracking.answer;
    return fakeAppTracking.isGranted;
  },
};
