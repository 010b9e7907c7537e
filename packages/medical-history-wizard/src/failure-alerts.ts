import { NavService } from '#/navigation/src/nav-service';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isCancelled } from '#/utils/src/async/cancelled-error';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { getLang } from '#/utils/src/locale/get-lang';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('medical-history-wizard/src/failure-alerts');

/** Tells the member that an action failed. The step stays as it is, so that they can press again. */
export function alertFailure(title: string, error: unknown): void {
  if (isCancelled(error)) return;
  log.error(title, error);
  alerts.alert(inWords(title), '', [{ text: inWords('Try again', 'common.tryagain') }]);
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
  const text = inWords('Try again later', 'common.ok');
  alerts.alert(inWords(title), '', [{ text, onPress: leave }], { onDismiss: forgetLoadAlert });
}

/** What failed is told in English alone. Readers of other languages get the app's general words. */
function inWords(
  english: string,
  key: 'common.error.server.title' | 'common.tryagain' | 'common.ok' = 'common.error.server.title',
): string {
  const content = Container.getInstance(Ids.Content);
  return getLang(content.locale) === 'en' ? english : content.getString(key, english);
}
