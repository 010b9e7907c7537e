/*
 * Gathers the handlers that act on notifications for a logged-in member: three answer to one type
 * each, the link handler to a link in the payload.
 */
import type { NotificationHandler } from '../../app-notifications-controller';
import { checkNewMessagesHandler } from '../check-new-messages-handler';
import { launchChatHandler } from '../launch-chat-handler';
import { launchPoliteNotificationHandler } from '../launch-polite-notification-handler';
import { notificationLinkHandler } from '../notification-link-handler';

export const loggedInNotificationHandlers: NotificationHandler[] = [
  checkNewMessagesHandler,
  launchChatHandler,
  launchPoliteNotificationHandler,
  notificationLinkHandler,
];
