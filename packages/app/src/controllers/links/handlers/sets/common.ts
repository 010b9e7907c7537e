import type { UrlHandler } from '../../app-url-controller';
import { emailLoginConfirmationHandler } from '../email-login-confirmation-handler';
import { loginWithPasswordHandler } from '../login-with-password-handler';
import { partnerAuthUiHandler, partnerEmailSigninHandler } from '../partner-signin-handlers';
import { paymentsInitHandler } from '../payments-init-handler';
import { universalLinkHandler } from '../universal-link-handler';

/**
 * Answer whether or not somebody is logged in, before the handlers of the phase. The partners' sign-in links wait for a
 * phase like the others, because its first screen would take their page away.
 */
export const commonUrlHandlers: UrlHandler[] = [
  partnerEmailSigninHandler,
  partnerAuthUiHandler,
  emailLoginConfirmationHandler,
  loginWithPasswordHandler,
  paymentsInitHandler,
  universalLinkHandler,
];
