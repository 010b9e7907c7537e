import * as Notifications from 'expo-notifications';
import { pushNotifications } from './index.native';
import type { PushNotification } from './types';

jest.mock('react-native', () => ({ Platform: { OS: 'android' }, AppState: { currentState: 'active' } }));
jest.mock('expo-notifications', () => {
  let last: unknown = null;
  const listeners: Record<string, (event: unknown) => void> = {};
  const on = (name: string) => (listener: (event: unknown) => void) => {
    listeners[name] = listener;
    return { remove: () => delete listeners[name] };
  };
  return {
    AndroidImportance: { NONE: 2, MIN: 3, LOW: 4, DEFAULT: 5, HIGH: 6, MAX: 7 },
    IosAuthorizationStatus: { AUTHORIZED: 2 },
    setNotificationHandler: jest.fn(),
    setNotificationChannelAsync: jest.fn(),
    addNotificationReceivedListener: on('received'),
    addNotificationResponseReceivedListener: on('opened'),
    addPushTokenListener: on('registered'),
    requestPermissionsAsync: async () => ({ granted: true }),
    cancelAllScheduledNotificationsAsync: jest.fn(),
    dismissAllNotificationsAsync: jest.fn(),
    unregisterForNotificationsAsync: jest.fn(),
    async getDevicePushTokenAsync() {
      setTimeout(() => listeners.registered?.({ data: 'token' }));
      return { data: 'token' };
    },
    getLastNotificationResponse: () => last,
    clearLastNotificationResponse: () => {
      last = null;
    },
    open(notification: unknown) {
      last = { notification };
      listeners.opened?.(last);
    },
  };
});

const phone = Notifications as unknown as { open(notification: unknown): void };
const push = {
  request: { content: {}, trigger: { type: 'push', remoteMessage: { data: { type: 'a' }, messageId: '7' } } },
};
const opened = { data: { type: 'a', 'gcm.message_id': '7' }, userInteraction: true, foreground: false };

test.each([
  ['the app', push],
  ['the system', { request: { identifier: '7', content: { data: { type: 'a' } }, trigger: { type: 'push' } } }],
])('hands out the notification that started the app once, with its payload, when %s showed it', async (_, shown) => {
  phone.open(shown);
  expect(await pushNotifications.takeInitialNotification()).toEqual(opened);
  expect(await pushNotifications.takeInitialNotification()).toBeUndefined();
});

test('what started the app is not followed again after a change of language, but a later notification with its id is', async () => {
  const reminder = (date: number) => ({ date, request: { identifier: 'reminder', content: {}, trigger: null } });
  phone.open(reminder(1));
  expect(await pushNotifications.takeInitialNotification()).toBeDefined();
  phone.open(reminder(1));
  expect(await pushNotifications.takeInitialNotification()).toBeUndefined();
  phone.open(reminder(2));
  expect(await pushNotifications.takeInitialNotification()).toBeDefined();
});

test('counts a notification that a listener has had as handed out', async () => {
  const heard: PushNotification[] = [];
  const subscription = pushNotifications.addListener((notification) => heard.push(notification));
  phone.open(push);
  expect(heard).toEqual([opened]);
  expect(await pushNotifications.takeInitialNotification()).toBeUndefined();
  subscription.remove();
});

test("keeps Android's levels of importance", async () => {
  await pushNotifications.createChannel({ id: 'visits', name: 'Visits', importance: 4 });
  expect(Notifications.setNotificationChannelAsync).toHaveBeenCalledWith(
    'visits',
    expect.objectContaining({ importance: Notifications.AndroidImportance.HIGH }),
  );
});

test('a listener that asks for the token causes no further registration', async () => {
  jest.useFakeTimers();
  const told: (string | undefined)[] = [];
  const subscription = pushNotifications.addRegistrationListener(async () => {
    told.push(await pushNotifications.getToken());
  });
  await pushNotifications.requestPermission();
  await jest.advanceTimersByTimeAsync(10);
  expect(told).toEqual(['token']);
  subscription.remove();
  jest.useRealTimers();
});

test('the next user is registered after the last one, and reads nothing that was shown to them', async () => {
  const registered: string[] = [];
  const subscription = pushNotifications.addRegistrationListener((token) => registered.push(token));
  let end = () => {};
  jest.mocked(Notifications.unregisterForNotificationsAsync).mockReturnValue(
    new Promise((resolve) => {
      end = resolve;
    }),
  );
  const forgotten = pushNotifications.forgetUser();
  await pushNotifications.requestPermission();
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(registered).toEqual([]);
  end();
  await forgotten;
  await new Promise((resolve) => setTimeout(resolve, 5));
  expect(registered).toEqual(['token']);
  expect(Notifications.dismissAllNotificationsAsync).toHaveBeenCalledTimes(1);
  subscription.remove();
});
