/*
 * Sends analytics events about notifications and changes nothing else. One tracker takes every
 * notification, the other only those with a campaign name.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { AppTargets } from '#/services/src/targets/app-targets';
import { NotificationTargets } from '#/services/src/targets/notification-targets';
import type { NotificationHandler } from '../app-notifications-controller';

/** Reports every notification, as silent or as loud. */
export const notificationReceivedTracker: NotificationHandler = {
  isApplicable: () => true,
  apply({ notification_type: kind, 'gcm.message_id': message_id }, { data, ...delivery }) {
    const target = kind === 'silent' ? NotificationTargets.SILENT_RECEIVED : NotificationTargets.LOUD_RECEIVED;
    // A push that states its kind is reported by message id alone. Without a kind, the whole data
    // and the delivery flags go along, and the target is the loud one.
    void analytics().trackNotificationEvent(target, kind ? { message_id } : { ...data, ...delivery });
    if (kind === 'loud') void analytics().trackAppEvent(AppTargets.LAUNCH_FROM_NOTIFICATION);
  },
};

/** Reports the push of an in-app campaign. */
export const campaignNotificationTracker: NotificationHandler = {
  isApplicable: ({ campaign_name }) => !!campaign_name,
  apply: (payload) => analytics().trackNotificationEvent(NotificationTargets.TRIGGER_IAM_CAMPAIGN, payload),
};

/**
 * Looked up at each report, not when the module loads.
 */
const analytics = () => Container.getInstance(Ids.Analytics);
