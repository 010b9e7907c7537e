import { device } from '#/platform/src/device';
import { pushNotifications } from '#/platform/src/push-notifications';
import type { PushNotification } from '#/platform/src/push-notifications/types';
import { createLogger } from '#/utils/src/logging/create-logger';
import { setIsOpenFromNotification } from '../../store/foreground-flags';
import { dispatch } from '../../store/store-holder';
import { type Handler, offer, withHandlers, withoutHandlers } from '../handler';
import { pendingNotificationRecorder } from './handlers/pending-notification-recorder';
import { normalizePayload, type Payload } from './normalize-payload';
import { sendDeviceData } from './send-device-data';

const log = createLogger('app/src/controllers/notifications/app-notifications-controller');

/** What a notification says, and the notification as it was delivered. */
export type NotificationHandler = Handler<[payload: Payload, notification: PushNotification]>;

/** What the app raises itself goes to the first; the engagement service falls back to the second. */
export const GENERAL_CHANNEL = 'redurivore-channel';
const CHANNELS = {
  [GENERAL_CHANNEL]: 'Redurivore General Channel',
  com_appboy_default_notification_channel: 'Braze Fallback Channel',
};
const HIGH_IMPORTANCE = 4;

let notificationHandlers: readonly NotificationHandler[] = [];

/** Every push, and every notification of the app's own that was opened, comes by here. */
export const AppNotificationsController = {
  /** Never asks for the permission: that is for a moment when the member can see why. */
  configureNotifications(): void {
    pushNotifications.addRegistrationListener(sendDeviceData);
    pushNotifications.addListener((notification) => {
      AppNotificationsController.onNotification(notification).catch((error) =>
        log.error('A notification was not dealt with to its end', error),
      );
    });
    if (device.os !== 'android') return;
    for (const [id, name] of Object.entries(CHANNELS)) {
      pushNotifications
        .createChannel({ id, name, description: name, importance: HIGH_IMPORTANCE })
        .catch((error) => log.error('A notification channel was not made', error));
    }
  },

  addNotificationHandlers(handlers: readonly NotificationHandler[]): void {
    notificationHandlers = withHandlers(notificationHandlers, handlers);
  },

  removeNotificationHandlers(handlers: readonly NotificationHandler[]): void {
    notificationHandlers = withoutHandlers(notificationHandlers, handlers);
  },

  /** Lets these handlers answer too, instead of keeping the notification for the phase that has them. */
  answerNow(handlers: readonly NotificationHandler[], notification: PushNotification): Promise<void> {
    const others = withoutHandlers(notificationHandlers, [pendingNotificationRecorder]);
    return AppNotificationsController.onNotification(notification, withHandlers(others, handlers));
  },

  async onNotification(notification: PushNotification, handlers = notificationHandlers): Promise<void> {
    const payload = normalizePayload(notification);
    if (Object.keys(payload).length === 0) return;
    dispatch(setIsOpenFromNotification(true));
    await offer(handlers, payload, notification);
  },
};
