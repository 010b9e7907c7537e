/** Kinds of in-app notifications, for the notification events. */
export const NotificationTypes = {
  Widget: 'widget',
  Banner: 'banner',
  Modal: 'modal',
} as const;

export type NotificationType = (typeof NotificationTypes)[keyof typeof NotificationTypes];
