import type { NotificationHandler } from '../../app-notifications-controller';
import { campaignNotificationTracker, notificationReceivedTracker } from '../notification-trackers';
import { pendingNotificationRecorder } from '../pending-notification-recorder';

/** Answer in every phase. Only the recorder is taken out, for as long as a phase answers in its place. */
export const rootNotificationHandlers: NotificationHandler[] = [
  notificationReceivedTracker,
  pendingNotificationRecorder,
  campaignNotificationTracker,
];
