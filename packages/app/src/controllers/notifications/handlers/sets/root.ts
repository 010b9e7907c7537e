import type { NotificationHandler } from '../../app-notifications-controller';
import { pendingNotificationRecorder } from '../pending-notification-recorder';

/** Answer in every phase. The recorder goes when the loading ends, because that phase's list holds it too. */
export const rootNotificationHandlers: NotificationHandler[] = [pendingNotificationRecorder];
