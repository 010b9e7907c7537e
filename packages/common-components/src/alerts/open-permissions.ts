import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { raiseAlert } from './raise-alert';

const log = createLogger('common-components/src/alerts/open-permissions');

/** Opens the phone's settings, in which the app gets a permission; where that can't be done, the alert says so. */
export async function openPermissions(alert: { title: string; message?: string }): Promise<void> {
  try {
    // The system ends the app when a permission changes, and the member is to come back logged in.
    await Container.getInstance(Ids.EncryptionManager).setTokensAndSerialize();
    await links.openSettings();
  } catch (error) {
    log.warn('The settings did not open', error);
    await raiseAlert(alert);
  }
}
