interface NotificationQuestion {
  /** Targets of the notification events. */
  shown: string;
  answered: string;
}

/** Questions about notifications, by the last part of their source. */
const NOTIFICATION_QUESTIONS: Record<string, NotificationQuestion> = {
  system_notification: { shown: 'system_notification_shown', answered: 'system_notification_answered' },
};

export function notificationQuestionIn(source: string): NotificationQuestion | undefined {
  return NOTIFICATION_QUESTIONS[source.split('.').at(-1) ?? ''];
}
