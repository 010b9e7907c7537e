/*
 * Sends one series of app states through a new tracker per system and compares the events that
 * reach analytics.
 */
import { fakeDevice } from '#/platform/src/device/fake';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { createAppStateTracker } from './app-state-analytics';

const analytics = provideService(Ids.Analytics, { trackAppEvent: jest.fn() });

test.each([
  ['ios', ['background', 'foreground', 'background']],
  ['android', ['foreground', 'background']],
] as const)('%s tells when the app comes to the front and leaves it', (os, events) => {
  // 'active' starts the flush timer; on fake time its 2000 ms never pass here.
  jest.useFakeTimers();
  fakeDevice.become({ os });
  analytics.trackAppEvent.mockClear();
  const track = createAppStateTracker();
  // Android swallows the first 'background' as a repeat; 'inactive' yields no event on either
  // system.
  for (const state of ['background', 'active', 'inactive', 'background'] as const) track(state);
  expect(analytics.trackAppEvent.mock.calls).toEqual(events.map((event) => [event, { context: 'global' }]));
});
