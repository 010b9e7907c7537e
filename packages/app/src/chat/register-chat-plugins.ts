import { registerMessageTypes } from '#/chat/src/chat-infra/messages/registry';
import { navigateToMeReview } from '#/chat/src/chat-messages/pre-share-me/me-review/navigate-to-me-review';
import { registerChatMessages } from '#/chat/src/register-chat-messages';
import { addDisclaimer } from '#/chat/src/utils/question/launch-disclaimer';
import { addWizard, routeLauncher } from '#/chat/src/utils/question/launch-wizard';
import { searchOptionsWizard } from '#/chat/src/utils/question/search-options-wizard';
import { PlexaAcuteReviewRoutes, Routes } from '#/services/src/routes';
import {
  launchGDPRDisclaimer,
  launchPellorUpdateSigninSignupWizard,
  launchSignupWizard,
} from '../services/login/wizard-launchers';
import { appMessages } from './plugins/app-messages';

/** The chat's own message types, and what the app adds to them. */
export function registerChatPlugins(): void {
  registerChatMessages();
  addWizard('searchOptionsWizard', searchOptionsWizard);
  registerMessageTypes(appMessages);
  addWizard('medicalHistoryWizard', routeLauncher(Routes.MedicalHistoryWizard));
  addWizard('plexaAccountWizard', routeLauncher(Routes.AccountWizard));
  for (const without of ['EmailAndPhone', 'Email', 'Phone']) {
    addWizard(`plexaAccountWizardScanIdWithout${without}`, routeLauncher(Routes.PreshareAccountWizard));
  }
  addWizard(PlexaAcuteReviewRoutes.ME_REVIEW, navigateToMeReview);
  addWizard('phoneSignup', launchSignupWizard);
  addWizard('pellorUpdatePhoneSignup', launchPellorUpdateSigninSignupWizard);
  addDisclaimer('gdprDisclaimer', launchGDPRDisclaimer);
}
