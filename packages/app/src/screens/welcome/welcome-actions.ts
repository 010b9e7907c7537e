import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { navigateToUnifiedLogin } from '../../services/login/navigate-to-unified-login';

const log = createLogger('app/src/screens/welcome/welcome-actions');

export const handleLogin = opensAccountPages(ButtonPressTargets.LOGIN, false);
export const startOnboarding = opensAccountPages(ButtonPressTargets.GET_STARTED, true);

function opensAccountPages(target: string, isSignUp: boolean): () => Promise<void> {
  return oneRunAtATime(async () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(target);
    try {
      // Whatever the answer, it changes nothing for the login.
      await Container.getInstance(Ids.ATT).requestPermission();
    } catch (error) {
      log.warn('Nobody could be asked whether they may be tracked', error);
    }
    await navigateToUnifiedLogin(isSignUp);
  });
}
