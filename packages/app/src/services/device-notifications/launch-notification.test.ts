import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { launchNotification, launchPoliteNotification } from './launch-notification';
import { launchNotificationIfInBackground } from './launch-notification-if-in-background';
import { registerDeviceTokenIfPermitted } from './register-device-token-if-permitted';

provideService(Ids.Vezodadev, { getAssetsPrefix: () => '' });
const analytics = provideService(Ids.Analytics, { trackNotificationEvent: jest.fn() });

beforeEach(() => {
  provideContent({ 'common.notification.body': 'You have a new message', empty: '' });
  fakePushNotifications.reset();
  fakeAppState.reset();
  fakeDevice.reset();
  jest.clearAllMocks();
});

afterEach(() => jest.useRealTimers());

const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });

test.each([
  ['2024-05-31T23:41:10', '2024-06-01T07:41:10'],
  ['2024-05-31T06:59:30', '2024-05-31T07:59:30'],
  ['2024-05-31T21:30:00', undefined],
  ['2024-05-31T07:00:00', undefined],
])('what is polite and comes at %s shows at %s', async (now, shown) => {
  at(now);
  await launchPoliteNotification({ message: 'How do you feel?', type: 'followup', ack: 'a-1' });
  expect(fakePushNotifications.presented.map(({ date }) => date)).toEqual([shown && new Date(shown)]);
  const properties = expect.objectContaining({ polite: true, type: 'followup', ackId: 'a-1' });
  expect(analytics.trackNotificationEvent.mock.calls).toEqual([[shown ? 'schedule' : 'trigger', properties]]);
});

test('an own notification says its words, shows at any hour and tells what opening it does', async () => {
  at('2024-05-31T23:41:10');
  const launch = { type: 'launch_chat', chatId: '7' };
  const message = { type: 'appString' as const, value: 'common.notification.body' };
  await launchNotification({ message, notificationLaunchData: launch });
  expect(fakePushNotifications.presented).toMatchObject([
    {
      message: 'You have a new message',
      channelId: 'redurivore-channel',
      smallIcon: 'zelk_ic_notification',
      largeIcon: 'zelk_ic_notification',
      date: undefined,
      data: { notificationLaunchData: launch },
    },
  ]);
});

test('without words nothing shows and nothing is reported', async () => {
  await launchNotification({ message: { type: 'appString', value: 'empty' } });
  expect([fakePushNotifications.presented, analytics.trackNotificationEvent.mock.calls]).toEqual([[], []]);
});

test.each([
  ['android', 'background', 'post_zelkmd', ['You have a new message']],
  ['android', 'background', 'post_zelkmd.summary', []],
  ['android', 'active', 'post_zelkmd', []],
  ['ios', 'background', 'post_zelkmd', []],
] as const)('on %s in the state "%s" a reply of %s gives %j', async (os, state, source, words) => {
  fakeDevice.become({ os });
  fakeAppState.change(state);
  await launchNotificationIfInBackground({ id: 'r', case: { id: '7' }, next_messages: [{ source }] });
  expect(fakePushNotifications.presented.map(({ message }) => message)).toEqual(words);
});

test('the phone registers for pushes where they are allowed, and nobody is asked', async () => {
  await registerDeviceTokenIfPermitted();
  expect(fakePushNotifications.requests).toBe(0);
  fakePushNotifications.permission = 'granted';
  await registerDeviceTokenIfPermitted();
  expect(fakePushNotifications.requests).toBe(1);
});
