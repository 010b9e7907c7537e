import { tellCheckInIsRefused } from '#/common-components/src/visit-modals/tell-check-in-is-refused';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isCancelled } from '#/utils/src/async/cancelled-error';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('chat/src/utils/check-in/handle-check-in-error');

const MOST_RETRIES = 5;

/** In a row, whichever chat they were for. */
let retries = 0;

const forgetRetries = () => {
  retries = 0;
};

resetAtLogout(forgetRetries);

/**
 * Tells why the member isn't checked in, unless they have left the payment. `retry` deals with its own failure, by coming here
 * again.
 */
export function handleCheckInError(
  error: unknown,
  retry: () => Promise<unknown>,
  onError?: () => void,
  showActivity?: () => void,
  hideActivity?: () => void,
): void {
  if (isCancelled(error)) return;
  Container.getInstance(Ids.PerformanceAnalytics).captureException(error);
  if (tellCheckInIsRefused(error)) return;
  onError?.();
  log.error('The check-in failed', error);
  const content = Container.getInstance(Ids.Content);
  const close = content.getString('common.close', 'Close');
  if (retries >= MOST_RETRIES) {
    forgetRetries();
    alerts.alert(content.getString('check_in.failed.later'), undefined, [{ text: close }]);
    return;
  }
  const tryAgain = () => {
    retries += 1;
    showActivity?.();
    void retry().finally(hideActivity);
  };
  alerts.alert(content.getString('common.error.occurred', 'Error occurred'), undefined, [
    { text: close, onPress: forgetRetries },
    { text: content.getString('common.tryagain', 'Try again'), onPress: tryAgain },
  ]);
}
