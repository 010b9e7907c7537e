import { NavService } from '#/navigation/src/nav-service';
import { alerts } from '#/platform/src/alerts';
import { isCancelled } from '#/utils/src/async/cancelled-error';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('medical-history-wizard/src/failure-alerts');

/** Tells the member that an action failed. The step stays as it is, so that they can press again. */
export function alertFailure(title: string, error: unknown): void {
  if (isCancelled(error)) return;
  log.error(title, error);
  alerts.alert(title, '', [{ text: 'Try again' }]);
}

let isLoadAlertShown = false;
const forgetLoadAlert = () => {
  isLoadAlertShown = false;
};
resetAtLogout(forgetLoadAlert);

/** Tells the member that data did not load, and leaves the screen that can't do without if they are still on it. */
export function alertFailedLoad(title: string, error: unknown, screenKey?: string): void {
  if (isCancelled(error)) return;
  log.error(title, error);
  if (isLoadAlertShown) return;
  isLoadAlertShown = true;
  const leave = () => {
    forgetLoadAlert();
    if (screenKey !== undefined && NavService.getCurrentScreenKey() === screenKey) NavService.back();
  };
  // Android dismisses an alert when another one opens.
  alerts.alert(title, '', [{ text: 'Try again later', onPress: leave }], { onDismiss: forgetLoadAlert });
}
