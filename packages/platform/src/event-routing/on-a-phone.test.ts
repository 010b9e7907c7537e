/*
 * Runs the real Segment client, as the phone's module sets it up, against a local backend, and
 * reads back what arrived there. Only React Native and the phone's storage are replaced. The test
 * goes through one member's session: an event before login, an identity, an event in the member's
 * name, and one after logout.
 */
import { buildConfiguration } from '#/platform/src/configuration';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { eventRouting } from './index.native';

jest.mock('react-native', () => ({
  AppState: { currentState: 'active', addEventListener: () => ({ remove: () => {} }) },
  NativeEventEmitter: class {
    addListener() {}
  },
  NativeModules: { Sovran: {}, AnalyticsReactNative: { getContextInfo: async () => ({ appName: 'Zelk' }) } },
  Platform: { OS: 'ios', select: (choices: Record<string, unknown>) => choices.ios },
}));
// Stored in memory instead, as there is no phone to store on. The factory loads it itself, since
// Jest moves the mock above the imports.
jest.mock('@react-native-async-storage/async-storage', () => {
  const { keyValueStore } = jest.requireActual('../key-value-store/fake');
  return { __esModule: true, default: keyValueStore };
});

// The client lives as long as the app does: its timers must go with the test.
beforeAll(() => {
  // The fake clock runs along with the real one, so the client's timers and the waiting below
  // still fire. The three named stay real.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  // Of every request that isn't encrypted.
  jest.spyOn(console, 'warn').mockReturnValue();
});
// Drops the fake clock, and with it the timers that the client still has waiting on it.
afterAll(() => jest.useRealTimers());

test('the phone’s client sends events in the member’s name, and forgets who it was', async () => {
  const backend = await serveOnFreePort();
  // Set before `create`, which reads the address once, when it makes the client.
  buildConfiguration.ZELK_ANALYTICS_URL = `${backend.url}/analytics`;
  const failures: unknown[] = [];
  const client = eventRouting.create('key', (error) => failures.push(error));
  /** The client asks for its settings first, and keeps what it is told meanwhile. */
  const sentUntil = async (last: string) => {
    // Flushes and looks again every 20 ms until the event has arrived. If it never does, the
    // test's own time limit ends the loop.
    for (;;) {
      await client.flush();
      const events: { event?: string }[] = await (await fetch(`${backend.url}/control/analytics/routing`)).json();
      if (events.some(({ event }) => event === last)) return events;
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
  };

  await client.track('Started');
  // Counts all that arrived up to here, life-cycle events included, so that the slice below starts
  // with the identity.
  const { length } = await sentUntil('Started');
  // `left` is there to pass through the conversion to JSON, which drops what is undefined; the
  // date below becomes an ISO text.
  await client.identify('ana', { plan: 'gold', left: undefined });
  await client.track('Button Tapped', { at: new Date(0) });
  // Neither id nor traits: this makes the client reset instead of identifying anybody.
  await client.identify(undefined);
  await client.track('Logged Out');
  const [identified, tapped, loggedOut] = (await sentUntil('Logged Out')).slice(length);
  expect(identified).toMatchObject({ type: 'identify', userId: 'ana', traits: { plan: 'gold' } });
  expect(tapped).toMatchObject({ userId: 'ana', properties: { at: '1970-01-01T00:00:00.000Z' } });
  expect(loggedOut).not.toHaveProperty('userId', 'ana');
  expect(failures).toEqual([]);
  backend.close();
});
