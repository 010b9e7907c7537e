import type { Journey } from '../harness/journey';
import { changedTerms } from './changed-terms';
import { invitation } from './invitation';
import { loginAfterLogout } from './login-after-logout';
import { lostLogin } from './lost-login';
import { missingBirthDate } from './missing-birth-date';
import { partnerWelcomes } from './partner-welcome';
import { webLogin } from './web-login';
import { webSignUp } from './web-sign-up';

/** From the welcome screen into the app. */
export const loginJourneys: Journey[] = [
  webSignUp,
  webLogin,
  ...partnerWelcomes,
  invitation,
  missingBirthDate,
  changedTerms,
  lostLogin,
  loginAfterLogout,
];
