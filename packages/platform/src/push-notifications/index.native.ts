import * as Notifications from 'expo-notifications';
import { AppState, Platform } from 'react-native';
import { keyValueStore } from '#/platform/src/key-value-store';
import { forgetGoogleToken, getGoogleToken } from './google-delivery';
import type { PushNotification, PushNotifications } from './types';

// While the app is in front the system asks what to show: what the app raised itself, and nothing that was sent to it.
Notifications.setNotificationHandler({
  async handleNotification({ request: { trigger } }) {
    const isLocal = !isPush(trigger);
    return { shouldShowBanner: isLocal, shouldShowList: isLocal, shouldPlaySound: isLocal, shouldSetBadge: false };
  },
});

/** The library tells the registration listeners whenever it is asked for the token: asked by one, it would never end. */
let registeredToken: string | undefined;

/** A registration that overtook it would be undone by it. */
let unregistering: Promise<unknown> = Promise.resolve();

export const pushNotifications: PushNotifications = {
  checkPermission: async () => toStatus(await Notifications.getPermissionsAsync()),
  async requestPermission() {
    const status = toStatus(await Notifications.requestPermissionsAsync());
    // The token reaches the registration listeners; a build without a delivery service has none.
    if (status === 'granted') {
      unregistering.then(() => Notifications.getDevicePushTokenAsync()).catch(() => undefined);
    }
    return status;
  },
  addRegistrationListener: (listener) =>
    Notifications.addPushTokenListener(({ data }) => {
      registeredToken = data;
      listener(data);
    }),
  async getToken() {
    if (Platform.OS === 'ios') return getGoogleToken();
    return registeredToken ?? (await Notifications.getDevicePushTokenAsync()).data;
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
    if (await wasHandedOut(response.notification)) return undefined;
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
  async forgetUser() {
    registeredToken = undefined;
    // Without a connection the phone stays registered; a build without a delivery service never was.
    const stops = [Notifications.unregisterForNotificationsAsync(), Platform.OS === 'ios' && forgetGoogleToken()];
    unregistering = Promise.allSettled(stops);
    await Promise.all([
      Notifications.cancelAllScheduledNotificationsAsync(),
      Notifications.dismissAllNotificationsAsync(),
      unregistering,
    ]);
  },
  async setBadge(count) {
    await Notifications.setBadgeCountAsync(count);
  },
};

const HANDED_OUT = 'initial-notification';

/** Android's library brings what started the app once more when the script starts anew, as after a change of language. */
async function wasHandedOut({ request, date }: Notifications.Notification): Promise<boolean> {
  // A push that replaces another one has its id.
  const opened = `${request.identifier} ${date}`;
  const last = await keyValueStore.getItem(HANDED_OUT).catch(() => null);
  await keyValueStore.setItem(HANDED_OUT, opened).catch(() => undefined);
  return opened === last;
}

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
  const foreground = !userInteraction && AppState.currentState === 'active';
  return { data: payloadOf(notification.request), userInteraction, foreground };
}

function isPush(trigger: Notifications.NotificationTrigger): trigger is Notifications.PushNotificationTrigger {
  return trigger !== null && 'type' in trigger && trigger.type === 'push';
}

function payloadOf({ identifier, trigger, content }: Notifications.NotificationRequest): PushNotification['data'] {
  if (!isPush(trigger)) return content.data ?? {};
  if (Platform.OS === 'ios') return { ...trigger.payload };
  // Of a push that Android showed by itself only the content is left. Its id is in the payload on iOS alone.
  const { data, messageId } = trigger.remoteMessage ?? { data: content.data, messageId: identifier };
  return { ...data, 'gcm.message_id': messageId };
}
