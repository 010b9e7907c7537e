import { appState } from '#/platform/src/app-state';
import { settleOnce } from '#/utils/src/async/settle-once';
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
  const subscription = appState.addListener((state) => {
    if (state === 'active') reason.resolve();
  });
  if (appState.current() === 'active') reason.resolve();

  await reason.promise;
  AppNotificationsController.removeNotificationHandlers([tellingNotification]);
  subscription.remove();
}
