import { smsCode } from '#/platform/src/sms-code';
import type { SignupPhoneUtil } from '#/services/src/contracts/signup-phone-util';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountClient } from '#/vadaderovuz/src/account-client';
import { identity } from '../../api/identity';
import { LoginStepsBridge } from './login-steps-bridge';
import { navigateToLogin } from './navigate-to-login';

const log = createLogger('app/src/services/login/signup-phone-util-bridge');

/** Sign-up and login with a phone number and the code that is sent to it. */
export class SignupPhoneUtilBridge extends LoginStepsBridge implements SignupPhoneUtil {
  readonly triggerPhoneLogin = identity.triggerPhoneLogin;
  readonly triggerPhoneAssociation = identity.triggerPhoneAssociation;
  readonly triggerZelk4CPhoneAssociation = identity.triggerZelk4CPhoneAssociation;
  readonly updateLoginPhoneForUser = accountClient.updateLoginPhoneForUser;
  readonly confirmPhoneAssociation = identity.confirmPhoneAssociation;
  readonly confirmZelk4CPhoneAssociation = identity.confirmZelk4CPhoneAssociation;
  readonly navigateToLogin = navigateToLogin;

  /** Without it the member types the code. */
  addOtpSmsListener(listener: (event: { message: string }) => void): void {
    smsCode.listen((message) => listener({ message })).catch((error) => log.warn('SmsRetriever error', error));
  }
}
