import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import { letGoogleFinish } from './google-delivery';
import type { PushNotification } from './types';

const TASK = 'silent-pushes';

/**
 * Tells of the pushes without words that `addListener` doesn't hear: those in the background and, on an iPhone, also those
 * in front. The system may have started the app for one of them, so this has to be called as soon as the app runs. The
 * phone sleeps on when the listener's promise settles.
 */
export function hearSilentPushes(listener: (push: PushNotification) => Promise<void>): void {
  defineTask<Notifications.NotificationTaskPayload>(TASK, async ({ data: push }) => {
    if (Platform.OS === 'ios') letGoogleFinish().catch(() => undefined);
    // The system shows a push with words itself. Android also tells here that a notification was tapped.
    if ('actionIdentifier' in push || push.notification) return;
    const foreground = AppState.currentState === 'active';
    if (foreground && Platform.OS === 'android') return;
    await listener({ data: payloadOf(push), userInteraction: false, foreground });
  });
  Notifications.registerTaskAsync(TASK).catch(() => undefined);
}

/** As the other listeners get it. The library adds a text of its own, and on Android the id stands beside the data. */
function payloadOf({ data, ...push }: { data: Record<string, unknown> }): PushNotification['data'] {
  const { dataString, ...payload } = data;
  return 'messageId' in push ? { ...payload, 'gcm.message_id': push.messageId } : payload;
}
