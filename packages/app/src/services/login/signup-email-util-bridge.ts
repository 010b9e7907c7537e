import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import type { SignupEmailUtil } from '#/services/src/contracts/signup-email-util';
import { accountClient } from '#/vadaderovuz/src/account-client';
import { identity } from '../../api/identity';
import { logout } from '../../utils/logout/logout';
import { homepageOnLoginFinish } from '../../workers/homepage-on-login-finish';
import { getAccountCreatedService } from '../live-services';
import { navigateToDirectOnboarding } from '../onboarding/start-onboarding';
import { navigateToPhonePrompt } from './prompt-navigators';
import { dispatchConfirmLoginSuccess, dispatchSetIdentityData } from './report-login';

/** Sign-up and login with an e-mail address and the link that is sent to it. */
export class SignupEmailUtilBridge implements SignupEmailUtil {
  readonly triggerEmailLogin = identity.triggerEmailLogin;
  readonly triggerEmailAssociation = identity.triggerEmailAssociation;
  readonly updateLoginEmailForUser = accountClient.updateLoginEmailForUser;
  readonly resendVerificationEmail = accountClient.resendVerificationEmail;
  readonly confirmLogin = identity.confirmLogin;
  readonly getUser = identity.getUser;
  readonly dispatchConfirmLoginSuccess = dispatchConfirmLoginSuccess;
  readonly dispatchSetIdentityData = dispatchSetIdentityData;
  readonly homepageOnLoginFinish = homepageOnLoginFinish;
  readonly navigateToDirectOnboarding = navigateToDirectOnboarding;
  readonly navigateToPhonePrompt = navigateToPhonePrompt;
  readonly getAccountCreatedService = getAccountCreatedService;
  readonly logout = logout;
  readonly raiseAlert = raiseAlert;

  /** An empty user is the one who is signed in. */
  confirmEmailAssociation(code: string, email: string, user?: string) {
    return identity.confirmEmailAssociation(code, email, user || undefined);
  }
}
