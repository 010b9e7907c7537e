import { alerts } from '#/platform/src/alerts';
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

/** `retry` deals with its own failure, by coming here again. */
export function handleCheckInError(
  error: unknown,
  retry: () => Promise<unknown>,
  onError?: () => void,
  showActivity?: () => void,
  hideActivity?: () => void,
): void {
  onError?.();
  log.error('The check-in failed', error);
  if (retries >= MOST_RETRIES) {
    forgetRetries();
    alerts.alert('Error occurred. Please check back later and try again.', undefined, [{ text: 'Close' }]);
    return;
  }
  const tryAgain = () => {
    retries += 1;
    showActivity?.();
    void retry().finally(hideActivity);
  };
  alerts.alert('Error occurred', undefined, [
    { text: 'Close', onPress: forgetRetries },
    { text: 'Try again', onPress: tryAgain },
  ]);
}
