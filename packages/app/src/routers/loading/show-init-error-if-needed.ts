import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { openSupportMail } from './open-support-mail';

const log = createLogger('app/src/routers/loading/show-init-error-if-needed');

/** A user without a profile, in the words of old and new script engines. */
const NO_PROFILE = /Cannot read (property 'dob' of undefined|properties of undefined \(reading 'dob'\))/;

/** The app goes on behind the alert. Other failures of the start show in what then doesn't work. */
export function showInitErrorIfNeeded(error: unknown): void {
  const text = String(error);
  if (!NO_PROFILE.test(text)) return;
  const content = Container.getInstance(Ids.Content);
  const getText = (key: TextKey) => content.getString(key, '');
  const contactSupport = () =>
    openSupportMail('Initialization error', text).catch((failure) =>
      log.error('User failed to contact support, error', failure),
    );
  alerts.alert(
    getText('error.unrecoverable.title'),
    getText('error.unrecoverable.message'),
    [{ text: getText('common.ok') }, { text: getText('error.unrecoverable.talktosupport'), onPress: contactSupport }],
    { cancelable: false },
  );
}
