import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import type { SignupEmailUtil } from '#/services/src/contracts/signup-email-util';
import { accountClient } from '#/vadaderovuz/src/account-client';
import { identity } from '../../api/identity';
import { LoginStepsBridge } from './login-steps-bridge';

/** Sign-up and login with an e-mail address and the link that is sent to it. */
export class SignupEmailUtilBridge extends LoginStepsBridge implements SignupEmailUtil {
  readonly triggerEmailLogin = identity.triggerEmailLogin;
  readonly triggerEmailAssociation = identity.triggerEmailAssociation;
  readonly updateLoginEmailForUser = accountClient.updateLoginEmailForUser;
  readonly resendVerificationEmail = accountClient.resendVerificationEmail;
  readonly getUser = identity.getUser;
  readonly raiseAlert = raiseAlert;

  /** An empty user is the one who is signed in. */
  confirmEmailAssociation(code: string, email: string, user?: string) {
    return identity.confirmEmailAssociation(code, email, user || undefined);
  }
}
