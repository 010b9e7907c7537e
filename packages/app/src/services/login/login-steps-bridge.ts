/*
 * Offers the steps of a login as one object that meets the `LoginSteps` contract, each field being
 * the imported function itself.
 */
import type { LoginSteps } from '#/services/src/contracts/login';
import { identity } from '../../api/identity';
import { homepageOnLoginFinish } from '../../workers/homepage-on-login-finish';
import { getAccountCreatedService } from '../live-services';
import { navigateToDirectOnboarding } from '../onboarding/start-onboarding';
import { mayAddContact } from './may-change-account';
import { navigateToPhonePrompt } from './prompt-navigators';
import { dispatchConfirmLoginSuccess, dispatchSetIdentityData } from './report-login';

export class LoginStepsBridge implements LoginSteps {
  readonly confirmLogin = identity.confirmLogin;
  readonly dispatchConfirmLoginSuccess = dispatchConfirmLoginSuccess;
  readonly dispatchSetIdentityData = dispatchSetIdentityData;
  readonly homepageOnLoginFinish = homepageOnLoginFinish;
  readonly navigateToDirectOnboarding = navigateToDirectOnboarding;
  readonly navigateToPhonePrompt = navigateToPhonePrompt;
  /**
   * The getter and not the service, which comes and goes with the app's phases: look it up at each
   * use, and expect undefined.
   */
  readonly getAccountCreatedService = getAccountCreatedService;
  /**
   * Remembers the last contact agreed to until logout, for all bridges together.
   */
  readonly mayAddContact = mayAddContact;
}
