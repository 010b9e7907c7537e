import type { NotificationHandler } from '../../app-notifications-controller';
import { pendingNotificationRecorder } from '../pending-notification-recorder';

/** While the app loads and while nobody is logged in. */
export const loadingNotificationHandlers: NotificationHandler[] = [pendingNotificationRecorder];
