/*
 * Runs the flag object against a fake client, from start-up through contexts to hooks and
 * wrappers. The tests share module state, namely the held contexts and the mark that a user was
 * set, so their order matters: later ones count on the user that earlier ones left behind.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeFeatureFlagClient as client } from '#/platform/src/feature-flag-client/fake';
import { waitOnce } from '../events/events';
import { USER_CONTEXT_SET } from './flag-contexts';
import { ld } from './ld';

test('a screen that waits for the user shows its default until one is known, also where the service then fails', async () => {
  client.flags['enable-getstream'] = true;
  const { result } = renderHook(() => ld.useLaunchdarklyBoolean('enable-getstream', false, true));
  expect(result.current).toBe(false);
  // While it waits for the user, the hook has not even subscribed to the flag.
  expect(client.listenerCount('enable-getstream')).toBe(0);

  client.failure = new Error('no answer');
  await act(() => ld.initLaunchDarkly('mobile-key'));
  await ld.waitForSDKInit();
  // A start that failed still lets the wait above end, but it does not count as a known user.
  expect(ld.getIsUserContextInitialized()).toBe(false);

  client.failure = new Error('no answer');
  // The call rejects, yet its finally block marks the user as set and emits the event first. That
  // releases the waiting hook, which then reads true and subscribes.
  await act(() => expect(ld.updateContext('user', 'user-7', { id: '7' })).rejects.toThrow('no answer'));
  expect(result.current).toBe(true);
  expect(client.listenerCount('enable-getstream')).toBe(1);
});

test('a browser that can’t fetch the client at once starts it later, and then tells it the user', async () => {
  jest.useFakeTimers();
  client.isInitialized = false;
  client.failure = Object.assign(new Error('offline'), { name: 'AsyncRequireError' });
  const started = ld.initLaunchDarkly('mobile-key');
  // Replaces the first error, so that telling the user fails as well while the client has not
  // started. The user stays held and can be repeated later.
  client.failure = new Error('not started');
  await expect(ld.updateContext('user', 'user-7', { id: '7' })).rejects.toThrow('not started');
  // Listens only now, because the failed update above has emitted the same event already, and
  // before the clock moves, so that the repeated one is not missed.
  const userIsTold = waitOnce(USER_CONTEXT_SET);
  await jest.advanceTimersByTimeAsync(2000);
  await Promise.all([started, userIsTold]);
  expect(client.isInitialized).toBe(true);
  jest.useRealTimers();
});

test('the service is told all contexts at once, also after one is dropped', async () => {
  await ld.updateContext('locale', 'es-US', { locale: 'es-US' });
  expect(Object.keys(client.contexts).sort()).toEqual(['application', 'device', 'locale', 'user']);
  // Still held from the test before, although the first attempt to send it was rejected. The key
  // is merged into the attributes.
  expect(client.contexts.user).toEqual({ key: 'user-7', id: '7' });
  await ld.deleteContext('user');
  expect(Object.keys(client.contexts).sort()).toEqual(['application', 'device', 'locale']);
  client.failure = new Error('offline');
  // The finally block does not swallow the failure, so the caller still sees it.
  await expect(ld.updateContext('user', 'user-8', { id: '8' })).rejects.toThrow('offline');
});

test('a hook follows its flag until its screen goes away', () => {
  client.flags['algolia-results-per-page'] = 25;
  const { result, unmount } = renderHook(() => ld.useLaunchdarklyNumber('algolia-results-per-page', 10));
  expect(result.current).toBe(25);
  act(() => client.set('algolia-results-per-page', 50));
  expect(result.current).toBe(50);
  unmount();
  // Unmounting has to remove the subscription, or the client would go on calling a hook whose
  // screen is gone.
  expect(client.listenerCount('algolia-results-per-page')).toBe(0);
});

test('wrappers show one side or the other', () => {
  const flag = { flagKey: 'enable-home-tab-tos', fallback: <Text>old</Text> };
  render(
    <>
      <ld.LaunchDarklyShow {...flag}>
        <Text>new</Text>
      </ld.LaunchDarklyShow>
      <ld.LaunchDarklyHide flagKey="enable-home-tab-tos">
        <Text>hint</Text>
      </ld.LaunchDarklyHide>
    </>,
  );
  // Collects every text that is not empty, in the order rendered, so a side shown by mistake would
  // lengthen the list.
  const texts = () => screen.getAllByText(/./).map((text) => text.props.children);
  expect(texts()).toEqual(['old', 'hint']);
  act(() => client.set('enable-home-tab-tos', true));
  // LaunchDarklyHide has no fallback here, so once the flag is true it renders nothing and one
  // text remains.
  expect(texts()).toEqual(['new']);
});

test('a service that is down gives the default', () => {
  // This file sets none of these three flags, so what comes back is the default of each call: a
  // boolean, a number or a string.
  expect(ld.readFlag('enable-forced-update', true)).toBe(true);
  expect(ld.readFlag('native-tab-banner-polling-config', 75000)).toBe(75000);
  expect(ld.readFlag('persona-override', 'personaResult')).toBe('personaResult');
});
