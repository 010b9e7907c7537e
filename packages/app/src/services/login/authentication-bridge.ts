/*
 * Gathers functions from all over the app in one object that meets the `Authentication` contract.
 * It adds no logic of its own: a call to a field runs the imported function itself.
 */
import type { Authentication } from '#/services/src/contracts/authentication';
import { identity } from '../../api/identity';
import { keepGuestData } from '../../guests/keep-guest-data';
import { logout } from '../../utils/logout/logout';
import { homepageOnLoginFinish } from '../../workers/homepage-on-login-finish';
import { navigateToDirectOnboarding } from '../onboarding/start-onboarding';
import { continueAsGuest } from './continue-as-guest';
import { openHelpPages } from './open-help-pages';
import { navigateToEmailConfirmation, navigateToPhonePrompt } from './prompt-navigators';
import { dispatchConfirmLoginSuccess } from './report-login';

/** Login with an e-mail address and a password. */
export class AuthenticationBridge implements Authentication {
  /**
   * Read from `identity` when the bridge is made, and not bound to it: called on the bridge, the
   * function gets the bridge as `this`.
   */
  readonly triggerEmailPasswordLogin = identity.triggerEmailPasswordLogin;
  readonly confirmLogin = identity.confirmLogin;
  readonly triggerResetPassword = identity.triggerResetPassword;
  readonly dispatchConfirmLoginSuccess = dispatchConfirmLoginSuccess;
  readonly homepageOnLoginFinish = homepageOnLoginFinish;
  readonly navigateToDirectOnboarding = navigateToDirectOnboarding;
  /**
   * Whoever is ready already keeps their session; for others it logs out before the onboarding
   * opens.
   */
  readonly continueAsGuest = continueAsGuest;
  readonly openHelpPages = openHelpPages;
  readonly navigateToPhonePrompt = navigateToPhonePrompt;
  readonly navigateToEmailConfirmation = navigateToEmailConfirmation;
  readonly keepGuestData = keepGuestData;
  readonly logout = logout;
}
