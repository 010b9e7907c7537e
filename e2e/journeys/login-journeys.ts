import type { Journey } from '../harness/journey';
import { changedTerms } from './changed-terms';
import { guestEmail } from './guest-email';
import { guestKeepsVisit } from './guest-keeps-visit';
import { guestOnboarding } from './guest-onboarding';
import { healthPlanConnection, healthPlanLogin } from './health-plan';
import { invitation } from './invitation';
import { loginsAfterLogout } from './login-after-logout';
import { lostLogin } from './lost-login';
import { missingBirthDate } from './missing-birth-date';
import { mistypedAddress } from './mistyped-address';
import { partnerLanguage } from './partner-language';
import { partnerWelcomes } from './partner-welcome';
import { webLogin } from './web-login';
import { webPhoneLogin } from './web-phone-login';
import { webSignUp } from './web-sign-up';

/** From the welcome screen into the app. */
export const loginJourneys: Journey[] = [
  webSignUp,
  webLogin,
  webPhoneLogin,
  ...partnerWelcomes,
  partnerLanguage,
  invitation,
  guestOnboarding,
  guestEmail,
  guestKeepsVisit,
  missingBirthDate,
  mistypedAddress,
  changedTerms,
  lostLogin,
  ...loginsAfterLogout,
  healthPlanConnection,
  healthPlanLogin,
];
