/*
 * Checks the test harness itself against the local backend: login, token renewal, clean-up between
 * tests, held and failing replies, and live messages. Importing `./app` installs the hooks that
 * reset app and backend around each test. The tests then drive the real client and read the
 * outcome from the store, the backend's request record or the recorded events.
 */
import { getState } from '#/app/src/store/store-holder';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { logIn, reportedErrors, trackedEvents } from './app';
import { backend } from './backend';
import { settle } from './settle';

const HOMEPAGE = 'GET /main/api/v2/homepage';

test('a member is logged in without React Native, and an expired token is renewed', async () => {
  await logIn('ana');
  await backend.control('POST /tokens/expire');
  expect((await api.getHomepage()).cases?.length).toBe(getState().chatsNew.order.length);
  // Login fetches the homepage once (200); the call after expiry is refused (401), then repeated
  // with a renewed token (200).
  expect(backend.requests(HOMEPAGE).map(({ status }) => status)).toEqual([200, 401, 200]);
  await settle(() => Container.getInstance(Ids.Analytics).trackButtonPress('next'));
  expect(trackedEvents()).toContainEqual(expect.objectContaining({ target: 'next' }));
  expect(reportedErrors()).toEqual([]);
  // Any loaded module that pulls in React Native shows up here by its path.
  expect(Object.keys(require.cache).filter((path) => path.includes('/node_modules/react-native/Libraries/'))).toEqual(
    [],
  );
});

// Relies on running after a test that logged in.
test('the next test knows nothing of it', async () => {
  expect(getState().user._id).toBeUndefined();
  expect(backend.requests(HOMEPAGE)).toEqual([]);
  await expect(api.getHomepage()).rejects.toMatchObject({ response: { status: 401 } });
});

test('a held reply comes when it is released', async () => {
  await logIn('ana');
  const release = backend.hold(HOMEPAGE);
  const heard = jest.fn();
  await settle(() => api.getHomepage().then(heard));
  expect(heard).not.toHaveBeenCalled();
  await release();
  expect(heard).toHaveBeenCalledTimes(1);
});

// The last column counts requests that the backend recorded: only a lost reply gets that far.
test.each([
  [503, { response: { status: 503 } }, 0],
  ['offline', { code: 'ERR_NETWORK' }, 0],
  ['reply lost', { code: 'ERR_NETWORK' }, 1],
] as const)('a request fails with %s', async (failure, error, reached) => {
  await logIn('ana');
  // Login has already asked for the homepage, so only the difference counts.
  const before = backend.requests(HOMEPAGE).length;
  backend.fail(HOMEPAGE, failure, { times: 1 });
  await expect(api.getHomepage()).rejects.toMatchObject(error);
  expect(backend.requests(HOMEPAGE).length - before).toBe(reached);
  // The failure was set for one request, so the next succeeds.
  await expect(api.getHomepage()).resolves.toBeDefined();
});

test('what the backend publishes reaches the app, also under fake timers', async () => {
  // Set before login, so that login and subscription run under fake timers too.
  jest.useFakeTimers();
  await logIn('ana');
  const pubnub = Container.getInstance(Ids.Pubnub);
  const heard = jest.fn();
  await pubnub.init('ana');
  pubnub.subscribe(['ana.7']);
  pubnub.setChannelListener('ana.7', heard);
  await backend.control('POST /live/messages', { channel: 'ana.7', message: { id: 'live-1' } });
  expect(heard.mock.calls).toEqual([[{ id: 'live-1' }]]);
  jest.useRealTimers();
});
