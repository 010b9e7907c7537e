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

test('hands out the notification that started the app once, with the whole payload', async () => {
  phone.open(push);
  expect(await pushNotifications.takeInitialNotification()).toEqual(opened);
  expect(await pushNotifications.takeInitialNotification()).toBeUndefined();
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
