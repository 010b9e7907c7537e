/*
 * Drives the notifications controller through fakes of the device, the push service and the
 * engagement service, with a local backend behind the token requests. A fake push or token goes in
 * at the platform's edge, and the tests look at what comes out: handler calls, channels, logged
 * requests and the stored engagement token. The fakes are shared by the tests, so they are reset
 * before each one.
 */
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeEngagement } from '#/platform/src/engagement/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { settle } from '#/testing/src/settle';
import { until } from '#/testing/src/until';
import { endSession } from '#/utils/src/async/session-scope';
import { faults } from '../../../../../local-backend/src/core/faults';
import { requestLog } from '../../../../../local-backend/src/core/request-log';
import { tokens } from '../../utils/encryption-manager/tokens';
import { signIn, startApp } from '../../workers/test/start-app';
import { AppNotificationsController } from './app-notifications-controller';
import { normalizePayload } from './normalize-payload';

startApp();

beforeEach(() => {
  fakeDevice.reset();
  fakePushNotifications.reset();
  fakeEngagement.pushToken = undefined;
});

// The rows go down the order of precedence, then to values that need parsing. A parsed payload may
// be an array when it becomes the message, while an unreadable one leaves the message alone.
test.each([
  ["the app's own data first", { drelmData: { type: 'a' }, data: { type: 'b' } }, { type: 'a' }],
  ['then that of a local notification', { notificationLaunchData: { type: 'a' }, type: 'b' }, { type: 'a' }],
  ["then the sender's", { data: { type: 'a' }, type: 'b' }, { type: 'a' }],
  ['else the notification itself', { type: 'a' }, { type: 'a' }],
  ['data that Android delivers as text', { drelmData: '{"type":"a"}' }, { type: 'a' }],
  ['a payload in place of the message', { message: 'b', payload: '["a"]' }, { message: ['a'], payload: '["a"]' }],
  ['the message beside an unreadable payload', { message: 'b', payload: '[' }, { message: 'b', payload: '[' }],
])('a notification says %s', (_, data, payload) => {
  expect(normalizePayload({ data, userInteraction: false, foreground: true })).toEqual(payload);
});

// Of three pushes only the first may arrive: the second has a type that this handler refuses, and
// the third says nothing, so the controller drops it before any handler is asked.
test('a notification reaches the handlers that take it, with what it says and as it came', async () => {
  const apply = jest.fn();
  const chats = { isApplicable: ({ type }: { type?: unknown }) => type === 'launch_chat', apply };
  AppNotificationsController.addNotificationHandlers([chats]);
  AppNotificationsController.configureNotifications();
  const data = { drelmData: { type: 'launch_chat', chatId: '7' }, ack: 'a-1' };
  fakePushNotifications.receive({ data });
  fakePushNotifications.receive({ data: { type: 'launch_polite_notification' } });
  fakePushNotifications.receive({ data: {} });
  await settle();
  expect(apply.mock.calls).toEqual([[data.drelmData, { data, userInteraction: false, foreground: true }]]);
  // The handler list lives in the controller's module and outlasts a test, so the handler has to
  // be taken out again.
  AppNotificationsController.removeNotificationHandlers([chats]);
});

test('Android gets its two channels', () => {
  // Must come before configuring, which reads the system once and makes channels on Android alone.
  fakeDevice.become({ os: 'android' });
  AppNotificationsController.configureNotifications();
  expect(fakePushNotifications.channels).toMatchObject([
    { id: 'redurivore-channel', name: 'Redurivore General Channel', importance: 4 },
    { id: 'com_appboy_default_notification_channel', importance: 4 },
  ]);
});

test("the phone's token goes to the backend and the engagement service, for a member alone", async () => {
  AppNotificationsController.configureNotifications();
  await tokens.clearTokens();
  fakePushNotifications.register('token-1');
  await settle();
  // Checked after settling, so that a request or token sent late would still be seen.
  expect([requestLog.current, fakeEngagement.pushToken]).toEqual([[], undefined]);

  const { access_token, refresh_token, identity_tokens } = await signIn('ana');
  await tokens.setAccountsTokens(access_token, refresh_token);
  await tokens.setIdentityTokens(identity_tokens.access_token, identity_tokens.refresh_token);
  fakePushNotifications.register('token-2');
  await until(() => fakeEngagement.pushToken === 'token-2');
  const device = { fcm_token: 'cloud-token', token: 'token-2', is_sandbox: false };
  // The match also fixes the length of the list: exactly one request, so token-1 was not sent
  // later on.
  expect(requestLog.current).toMatchObject([{ path: '/main/api/v2/devices', body: device }]);

  // A backend failure for token-3 must not keep it from the engagement service.
  faults.current.push({ path: '/main/api/v2/devices', status: 500 });
  fakePushNotifications.register('token-3');
  await until(() => fakeEngagement.pushToken === 'token-3');

  const sent = requestLog.current.length;
  // The session ends in the same turn in which the token arrives. Neither a further request nor
  // token-4 may follow, so the count and token-3 stay.
  fakePushNotifications.register('token-4');
  endSession();
  await settle();
  expect([requestLog.current.length, fakeEngagement.pushToken]).toEqual([sent, 'token-3']);
});
