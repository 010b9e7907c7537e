import { api } from '#/drelmpy-http-api-client/src/api';
import { engagement } from '#/platform/src/engagement';
import { pushNotifications } from '#/platform/src/push-notifications';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { tokens } from '../../utils/encryption-manager/tokens';

const log = createLogger('app/src/controllers/notifications/send-device-data');

/** Tells the backend and the engagement service where to send pushes for the member; nothing while nobody is logged in. */
export async function sendDeviceData(token: string): Promise<void> {
  if (!tokens.hasTokens()) return;
  const isSameSession = inThisSession();
  try {
    const fcm_token = await pushNotifications.getToken();
    if (isSameSession()) await api.sendDeviceData({ fcm_token, token, is_sandbox: false });
  } catch (error) {
    log.error('error in _sendDeviceData', error);
  }
  if (isSameSession()) engagement.registerPushToken(token);
}
