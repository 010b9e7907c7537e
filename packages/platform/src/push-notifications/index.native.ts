import * as Notifications from 'expo-notifications';
import { AppState, Platform } from 'react-native';
import type { PushNotification, PushNotifications } from './types';

// While the app is in front the system asks what to show: what the app raised itself, and nothing that was sent to it.
Notifications.setNotificationHandler({
  async handleNotification({ request: { trigger } }) {
    const isLocal = !isPush(trigger);
    return { shouldShowBanner: isLocal, shouldShowList: isLocal, shouldPlaySound: isLocal, shouldSetBadge: false };
  },
});

export const pushNotifications: PushNotifications = {
  checkPermission: async () => toStatus(await Notifications.getPermissionsAsync()),
  async requestPermission() {
    const status = toStatus(await Notifications.requestPermissionsAsync());
    // The token reaches the registration listeners; a build without a delivery service has none.
    if (status === 'granted') Notifications.getDevicePushTokenAsync().catch(() => undefined);
    return status;
  },
  addRegistrationListener: (listener) => Notifications.addPushTokenListener(({ data }) => listener(data)),
  async getToken() {
    if (Platform.OS !== 'android') return undefined;
    const { data } = await Notifications.getDevicePushTokenAsync();
    return data;
  },
  addListener(listener) {
    const subscriptions = [
      Notifications.addNotificationReceivedListener((notification) => {
        // What the app raised itself says something only when it is opened.
        if (isPush(notification.request.trigger)) listener(normalize(notification, { userInteraction: false }));
      }),
      Notifications.addNotificationResponseReceivedListener(({ notification }) => {
        Notifications.clearLastNotificationResponse();
        listener(normalize(notification, { userInteraction: true }));
      }),
    ];
    return {
      remove: () => {
        for (const subscription of subscriptions) subscription.remove();
      },
    };
  },
  async takeInitialNotification() {
    const response = Notifications.getLastNotificationResponse();
    if (!response) return undefined;
    Notifications.clearLastNotificationResponse();
    return normalize(response.notification, { userInteraction: true });
  },
  async createChannel({ id, name, description, importance }) {
    await Notifications.setNotificationChannelAsync(id, {
      name,
      description,
      importance: levels[importance] ?? DEFAULT,
    });
  },
  async present({ id, title, message, channelId, color, playSound = true, data, date }) {
    await Notifications.scheduleNotificationAsync({
      identifier: id,
      content: { title, body: message, color, sound: playSound, data },
      trigger: date
        ? { type: Notifications.SchedulableTriggerInputTypes.DATE, date, channelId }
        : channelId
          ? { channelId }
          : null,
    });
  },
  cancelAllLocalNotifications: () => Notifications.cancelAllScheduledNotificationsAsync(),
  async setBadge(count) {
    await Notifications.setBadgeCountAsync(count);
  },
};

/** The library numbers Android's levels in a way of its own. */
const { NONE, MIN, LOW, DEFAULT, HIGH, MAX } = Notifications.AndroidImportance;
const levels = [NONE, MIN, LOW, DEFAULT, HIGH, MAX];

function toStatus({ granted, canAskAgain, ios }: Notifications.NotificationPermissionsStatus) {
  // iOS also lets an app notify that has not asked yet or runs for a moment only.
  if (granted || (ios && ios.status >= Notifications.IosAuthorizationStatus.AUTHORIZED)) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

function normalize(
  notification: Notifications.Notification,
  { userInteraction }: { userInteraction: boolean },
): PushNotification {
  const { trigger, content } = notification.request;
  const foreground = !userInteraction && AppState.currentState === 'active';
  return { data: isPush(trigger) ? payloadOf(trigger) : (content.data ?? {}), userInteraction, foreground };
}

function isPush(trigger: Notifications.NotificationTrigger): trigger is Notifications.PushNotificationTrigger {
  return trigger !== null && 'type' in trigger && trigger.type === 'push';
}

function payloadOf({ payload, remoteMessage }: Notifications.PushNotificationTrigger): PushNotification['data'] {
  // Google's service puts the message's id into the payload on iOS alone.
  return remoteMessage ? { ...remoteMessage.data, 'gcm.message_id': remoteMessage.messageId } : { ...payload };
}
