import { smsCode } from '#/platform/src/sms-code';
import type { SignupPhoneUtil } from '#/services/src/contracts/signup-phone-util';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountClient } from '#/vadaderovuz/src/account-client';
import { identity } from '../../api/identity';
import { logout } from '../../utils/logout/logout';
import { homepageOnLoginFinish } from '../../workers/homepage-on-login-finish';
import { getAccountCreatedService } from '../live-services';
import { navigateToDirectOnboarding } from '../onboarding/start-onboarding';
import { navigateToLogin } from './navigate-to-login';
import { navigateToPhonePrompt } from './prompt-navigators';
import { dispatchConfirmLoginSuccess, dispatchSetIdentityData } from './report-login';

const log = createLogger('app/src/services/login/signup-phone-util-bridge');

/** Sign-up and login with a phone number and the code that is sent to it. */
export class SignupPhoneUtilBridge implements SignupPhoneUtil {
  readonly triggerPhoneLogin = identity.triggerPhoneLogin;
  readonly triggerPhoneAssociation = identity.triggerPhoneAssociation;
  readonly triggerZelk4CPhoneAssociation = identity.triggerZelk4CPhoneAssociation;
  readonly updateLoginPhoneForUser = accountClient.updateLoginPhoneForUser;
  readonly confirmLogin = identity.confirmLogin;
  readonly confirmPhoneAssociation = identity.confirmPhoneAssociation;
  readonly confirmZelk4CPhoneAssociation = identity.confirmZelk4CPhoneAssociation;
  readonly dispatchConfirmLoginSuccess = dispatchConfirmLoginSuccess;
  readonly dispatchSetIdentityData = dispatchSetIdentityData;
  readonly homepageOnLoginFinish = homepageOnLoginFinish;
  readonly navigateToDirectOnboarding = navigateToDirectOnboarding;
  readonly navigateToPhonePrompt = navigateToPhonePrompt;
  readonly navigateToLogin = navigateToLogin;
  readonly getAccountCreatedService = getAccountCreatedService;
  readonly logout = logout;

  /** Without it the member types the code. */
  addOtpSmsListener(listener: (event: { message: string }) => void): void {
    smsCode.listen((message) => listener({ message })).catch((error) => log.warn('SmsRetriever error', error));
  }
}
