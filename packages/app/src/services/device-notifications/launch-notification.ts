import { pushNotifications } from '#/platform/src/push-notifications';
import { Container } from '#/services/src/container';
import type { TextDescription } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { NotificationTargets } from '#/services/src/targets/notification-targets';
import { GENERAL_CHANNEL } from '../../controllers/notifications/app-notifications-controller';
import { politeTime } from './polite-time';

const BLUE = '#2B8FFF';

export interface OwnNotification {
  message: TextDescription | string;
  title?: TextDescription | string | null;
  smallIcon?: string;
  largeIcon?: string;
  color?: string;
  /** What the app is to do when the notification is opened. */
  notificationLaunchData?: Record<string, unknown>;
  /** Of the message that caused it. */
  ack?: string;
  type?: string;
  notificationType?: string;
  /** Whether that message arrived while the app was in front. */
  foreground?: boolean;
  appWasClosed?: boolean;
}

/** Shows a notification of the app's own. Without words there is none. */
export async function launchNotification(notification: OwnNotification, polite = false): Promise<void> {
  const icon = `${Container.getInstance(Ids.Vezodadev).getAssetsPrefix() || 'zelk'}_ic_notification`;
  const { message, title, smallIcon = icon, largeIcon = icon, color = BLUE, ...data } = notification;
  const content = Container.getInstance(Ids.Content);
  const words = content.formatStringEx(message);
  if (!words) return;
  const date = polite ? politeTime(new Date()) : undefined;
  await pushNotifications.present({
    title: content.formatStringEx(title ?? undefined),
    message: words,
    channelId: GENERAL_CHANNEL,
    color,
    smallIcon,
    largeIcon,
    data,
    date,
  });
  const { foreground, type, notificationType, ack } = data;
  const target = date ? NotificationTargets.SCHEDULE : NotificationTargets.TRIGGER;
  void Container.getInstance(Ids.Analytics).trackNotificationEvent(target, {
    foreground,
    type,
    polite,
    notificationType,
    ackId: ack,
  });
}

/** Waits for the morning where it is night. */
export const launchPoliteNotification = (notification: OwnNotification) => launchNotification(notification, true);
