import { appState } from '#/platform/src/app-state';
import { device } from '#/platform/src/device';
import { launchNotification } from './launch-notification';

interface ReplyToAnnounce {
  id: string;
  case: { id: string };
  next_messages: { source?: string }[];
}

/** By who wrote the message. */
const WORDS: Record<string, string | undefined> = {
  virtual_doctor: 'duringzelkmd.notification',
  post_zelkmd: 'common.notification.body',
};

/** Nothing in the app calls it yet. Tells of a clinician's reply that nobody sees; iOS does so by itself. */
export async function launchNotificationIfInBackground(reply: ReplyToAnnounce, fromHomeScreen?: true): Promise<void> {
  const words = WORDS[reply.next_messages[0]?.source ?? ''];
  if (device.os === 'ios' || appState.current() === 'active' || !words) return;
  await launchNotification({
    message: { type: 'appString', value: words },
    notificationLaunchData: { type: 'launch_chat', chatId: reply.case.id, ackId: reply.id, fromHomeScreen },
    type: 'virtual_doctor',
  });
}
