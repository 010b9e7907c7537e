import { backend } from './backend';

const TIMERS = ['setTimeout', 'setInterval', 'setImmediate', 'requestAnimationFrame', 'requestIdleCallback'] as const;
const CLEARERS = [
  'clearTimeout',
  'clearInterval',
  'clearImmediate',
  'cancelAnimationFrame',
  'cancelIdleCallback',
] as const;

/**
 * For tests in which the hour or the day of the week counts: free times, say. The app and the backend, which is seeded anew,
 * have this moment until the test ends. Timers run as ever.
 */
export async function stopClock(moment: string): Promise<void> {
  jest.useFakeTimers({
    now: new Date(moment),
    doNotFake: [...TIMERS, ...CLEARERS, 'nextTick', 'queueMicrotask', 'performance', 'hrtime'],
  });
  await backend.reset();
}

afterEach(() => void jest.useRealTimers());
