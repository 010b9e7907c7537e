import type { PushNotification } from '#/platform/src/push-notifications/types';
import { Recorder } from '../../recorder';
import type { Payload } from '../normalize-payload';

/** Keeps notifications until somebody is logged in. */
export const pendingNotificationRecorder = new Recorder<[payload: Payload, notification: PushNotification]>();
