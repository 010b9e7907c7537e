/*
 * Polls the account until its login address is verified, reporting to two callbacks. Each check
 * arms the timer for the next one, and the returned function ends the watch.
 */
import { appState } from '#/platform/src/app-state';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { Emitter, ON_VERIFY_EMAIl } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountClient } from '#/vadaderovuz/src/account-client';

const log = createLogger('visit-registration/src/email-verification/watch-email');

const PAUSE = 75_000;

interface Watcher {
  onVerified: () => Promise<unknown>;
  onUnverified: (address: string | undefined) => void;
}

/**
 * Asks for the account's address at once, every 75 seconds, and whenever the member comes back, most likely from their
 * inbox. A lost request costs one round.
 */
export function watchEmail({ onVerified, onUnverified }: Watcher): () => void {
  let isWatched = true;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const check = oneRunAtATime(async () => {
    // A check may come from a listener while the timer is pending; clearing it keeps a second
    // chain of checks from starting.
    clearTimeout(timer);
    try {
      const { login_email: verified, unverified_login_email: address } = await accountClient.getUser();
      // The watch may have ended while the request was under way; its answer is then dropped.
      if (!isWatched) return;
      if (verified) {
        await onVerified();
        // Skips the re-arming below; if onVerified rejects, the catch is taken and another check
        // follows after the pause.
        return;
      }
      onUnverified(address);
    } catch (error) {
      log.error('The e-mail address was not checked', error);
    }
    if (isWatched) timer = setTimeout(check, PAUSE);
  });

  const returning = appState.addListener((state) => state === 'active' && void check());
  Emitter.addListener(ON_VERIFY_EMAIl, check);
  void check();
  return () => {
    isWatched = false;
    clearTimeout(timer);
    returning.remove();
    Emitter.removeListener(ON_VERIFY_EMAIl, check);
  };
}
