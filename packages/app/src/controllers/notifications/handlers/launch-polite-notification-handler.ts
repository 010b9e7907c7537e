/*
 * Unpacks the notification nested in a silent push and hands it to the device notification
 * service.
 */
import { launchPoliteNotification } from '../../../services/device-notifications/launch-notification';
import type { NotificationHandler } from '../app-notifications-controller';
import { asRecord } from '../normalize-payload';
import { wordsIn } from '../read-payload';

/** Raises the notification that a silent push carries, but not at night. */
export const launchPoliteNotificationHandler: NotificationHandler = {
  isApplicable: ({ type }) => type === 'launch_polite_notification',
  apply({ notification }, { foreground }) {
    // A missing or unreadable notification yields no fields, and its message becomes empty text.
    const { message, title, ...fields } = asRecord(notification) ?? {};
    const words = { message: wordsIn(message) ?? '', title: wordsIn(title) };
    // Written last, foreground and type override fields of the same name in the push.
    return launchPoliteNotification({ ...fields, ...words, foreground, type: 'share' });
  },
};
