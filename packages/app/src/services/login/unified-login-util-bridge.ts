import type { UnifiedLoginUtil } from '#/services/src/contracts/unified-login-util';
import { homepageOnLoginFinish } from '../../workers/homepage-on-login-finish';
import { dispatchConfirmLoginSuccess } from './report-login';

/** Takes over the logins that a web page made. */
export class UnifiedLoginUtilBridge implements UnifiedLoginUtil {
  readonly loginSuccess = dispatchConfirmLoginSuccess;
  readonly homeScreenOnLoginFinish = homepageOnLoginFinish;
}
