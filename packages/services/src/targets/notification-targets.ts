/*
 * Names the notification events, with loud and silent receipt kept apart.
 */
import { lowerCaseValues } from '../lower-case-values';

/** What `trackNotificationView`, `trackNotificationEvent` and `trackNotificationClicked` take. */
export const NotificationTargets = lowerCaseValues([
  'CHAT_TRY_AGAIN_ERROR',
  'JOIN_YOUR_VIDEO_VISIT',
  'LAUNCH_CHAT',
  'LOUD_RECEIVED',
  'SCHEDULE',
  'SILENT_RECEIVED',
  'TRIGGER',
  'TRIGGER_IAM_CAMPAIGN',
  'VIDEO_VISIT_ENDED',
]);

/**
 * A new key above widens this union by itself, 'SCHEDULE' having added 'schedule'.
 */
export type NotificationTarget = (typeof NotificationTargets)[keyof typeof NotificationTargets];
