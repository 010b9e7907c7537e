import type { UrlHandler } from '../../app-url-controller';
import { emailLoginConfirmationHandler } from '../email-login-confirmation-handler';
import { loginWithPasswordHandler } from '../login-with-password-handler';

/** Answer whether or not somebody is logged in, before the handlers of the phase. */
export const commonUrlHandlers: UrlHandler[] = [emailLoginConfirmationHandler, loginWithPasswordHandler];
