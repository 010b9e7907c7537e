import type { Journey } from '../harness/journey';
import { emailLinkLogin } from './email-link-login';
import { passwordLogin } from './password-login';
import { passwordReset } from './password-reset';
import { phoneLogin } from './phone-login';
import { phoneSignUp } from './phone-sign-up';

/** Signing up and logging in inside the app, without the web page. */
export const wizardJourneys: Journey[] = [phoneLogin, emailLinkLogin, passwordLogin, passwordReset, phoneSignUp];
