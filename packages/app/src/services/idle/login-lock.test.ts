import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeSecureStorage } from '#/platform/src/secure-storage/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { tokens } from '../../utils/encryption-manager/tokens';
import { provideLoginLockService } from '../live-services';
import { activate, deactivate, getForegroundIdleService } from './idle';
import { activateAppLoginLock, activateAppLoginLockIfConfigured, deactivateAppLoginLock, init } from './login-lock';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
provideService(Ids.ChatExternals, { notifyException: () => {} });

const HOUR = 60 * 60 * 1000;
/**
 * Has to equal what `init` settles on, which is two hours when the configuration names no time:
 * the tests stop one millisecond short of it.
 */
const MAX = 2 * HOUR;

/** What the phases do: switch the lock off, then log out. */
const handleIdle = jest.fn(() => deactivateAppLoginLock());
// Provided without an owner, so it stays for all the tests; clearing the mocks wipes their calls
// but keeps what they do.
provideLoginLockService({ handleIdle });

const screen = getForegroundIdleService();
let timer: ReturnType<typeof setTimeout> | undefined;
let timeout: number | undefined;
const touch = () => {
  screen.clearTimeout(timer);
  // Without an allowance the count is off, and a touch starts nothing.
  if (timeout !== undefined) timer = screen.setTimeout(() => screen.handleIdle(), timeout);
};
/** The view that sees touches. */
const view = {
  activate: jest.fn((allowance: number) => {
    // Set before the touch, which reads it to start the first timer.
    timeout = allowance;
    touch();
  }),
  deactivate: () => {
    timeout = undefined;
    clearTimeout(timer);
  },
};

beforeAll(() => {
  jest.useFakeTimers();
  init();
  // Asked for before the view is there; the last request counts.
  activate();
  deactivate();
  activate();
  expect(activate()).toBe(false);
  // Runs the request that was kept, so the view starts with the full two hours.
  screen.registerIdleDetectionProvider(view);
});

beforeEach(() => {
  fakeAppState.change('active');
  deactivateAppLoginLock();
  // Comes last, so that nothing the two steps above set off is counted in the next test.
  jest.clearAllMocks();
});

test('two hours without a touch log out, once', () => {
  activateAppLoginLock();
  jest.advanceTimersByTime(MAX - 1);
  touch();
  jest.advanceTimersByTime(MAX - 1);
  expect(handleIdle).not.toHaveBeenCalled();
  // One millisecond would do; the rest shows that no second report follows.
  jest.advanceTimersByTime(MAX);
  expect(handleIdle).toHaveBeenCalledTimes(1);
  // The handler has switched the lock off already, so there is no count left to stop.
  expect(deactivate()).toBe(false);
});

// Half an hour of the two is used up, which leaves 5,400,000 ms for the background. Exactly that
// much is still allowed; one millisecond more is idle.
test.each([
  [MAX - HOUR / 2, 0],
  [MAX - HOUR / 2 + 1, 1],
])('after half an hour without a touch, %i ms behind other apps report idle %i times', (away, times) => {
  activateAppLoginLock();
  jest.advanceTimersByTime(HOUR / 2);
  fakeAppState.change('inactive');
  // The count began at `inactive` already, and this second change must not start it anew.
  fakeAppState.change('background');
  jest.advanceTimersByTime(away);
  // Time that runs out behind other apps is reported only on the return.
  expect(handleIdle).not.toHaveBeenCalled();
  fakeAppState.change('active');
  expect(handleIdle).toHaveBeenCalledTimes(times);
});

test('the lock works again after it was idle in the background', () => {
  activateAppLoginLock();
  fakeAppState.change('background');
  jest.advanceTimersByTime(MAX + 1);
  fakeAppState.change('active');
  expect(handleIdle).toHaveBeenCalledTimes(1);
  // Coming back idle starts no new count in the foreground; that waits for the next activation.
  expect(view.activate).toHaveBeenCalledTimes(1);
  // The login takes longer than the allowance.
  jest.advanceTimersByTime(MAX + 1);
  activateAppLoginLock();
  jest.advanceTimersByTime(MAX + 1);
  expect(handleIdle).toHaveBeenCalledTimes(2);
});

test('while the lock is on, the tokens are in memory alone', async () => {
  const stored = () => fakeSecureStorage.entries.size;
  await tokens.setAccountsTokens('access', 'refresh');
  configuration.set('ZELK_FEATURE_APPLY_IDLE_TIME_ON_LOGIN', 'false');
  activateAppLoginLockIfConfigured();
  await tokens.setIdentityTokens('access', 'refresh');
  // One entry for each pair of tokens, as the lock was not configured and stayed off.
  expect(stored()).toBe(2);

  configuration.set('ZELK_FEATURE_APPLY_IDLE_TIME_ON_LOGIN', 'true');
  // A write that is still under way must not come after the deletion.
  void tokens.setAccountsTokens('access 2', 'refresh 2');
  activateAppLoginLockIfConfigured();
  await tokens.setIdentityTokens('access 2', 'refresh 2');
  // Gives the write and the deletion time to end before the storage is looked at.
  await jest.advanceTimersByTimeAsync(10);
  expect(stored()).toBe(0);
  expect(tokens.getAccountsTokens().accessToken).toBe('access 2');

  deactivateAppLoginLock();
  // Switching the lock off stores nothing by itself; only the next write does.
  expect(stored()).toBe(0);
  await tokens.setAccountsTokens('access 3', 'refresh 3');
  expect(stored()).toBe(1);
});
