import { settleOnce } from '#/utils/src/async/settle-once';
import { untilInFront } from '#/utils/src/async/until-in-front';
import {
  AppNotificationsController,
  type NotificationHandler,
} from '../../controllers/notifications/app-notifications-controller';

/** Resolves as soon as the app has a reason to run: somebody looks at it, or a notification says what to do. */
export async function waitForWakeup(): Promise<void> {
  const reason = settleOnce<void>();
  const tellingNotification: NotificationHandler = {
    isApplicable: ({ type }) => !!type,
    apply: () => reason.resolve(),
  };
  AppNotificationsController.addNotificationHandlers([tellingNotification]);
  await Promise.race([reason.promise, untilInFront()]);
  AppNotificationsController.removeNotificationHandlers([tellingNotification]);
}
