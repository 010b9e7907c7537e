import { api } from '#/drelmpy-http-api-client/src/api';
import type { WizardStep } from '#/preshare-account-wizard/src/router';
import { saveHolder } from '#/preshare-account-wizard/src/save-account';
import { CodeStep } from '#/preshare-account-wizard/src/steps/code';
import { PhoneStep } from '#/preshare-account-wizard/src/steps/phone';
import { AccountWizardRoutes as ROUTES } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { address } from './address';

const log = createLogger('chat/src/chat-messages/pre-share-me/account-wizard/steps/phone');

export const phone: WizardStep = {
  route: ROUTES.PLEXA_ACCOUNT_PHONE,
  screen: (props) => (
    <PhoneStep
      trustsLogin
      refusesInvalid
      codeRoute={ROUTES.PLEXA_ACCOUNT_PHONE_CODE}
      onCodeSent={allowMessages}
      {...props}
    />
  ),
  sideScreens: { [ROUTES.PLEXA_ACCOUNT_PHONE_CODE]: CodeStep },
  isLast: (store) => store.hasPhotoId && !address.isNeeded?.(store),
  // The record takes the login's number by itself.
  save: (store) => saveHolder(store),
};

/** Whoever never chose gets text messages from now on. The step goes on meanwhile. */
async function allowMessages(): Promise<void> {
  const user = await api.getUser().catch((error) => void log.error('Error: failed to get user', error));
  if (!user) return;
  await api
    .updateUser({ settings: { opt_in_sms_notification: user.settings?.opt_in_sms_notification ?? true } })
    .catch((error) => log.error('The consent to text messages was not stored', error));
}
