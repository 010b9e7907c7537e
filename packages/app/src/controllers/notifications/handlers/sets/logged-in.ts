import type { NotificationHandler } from '../../app-notifications-controller';

export const loggedInNotificationHandlers: NotificationHandler[] = [];
