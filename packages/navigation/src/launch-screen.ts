import { type Settlement, settleOnce } from '#/utils/src/async/settle-once';
import { isFlowOpen } from './leave-own-route';
import { NavService } from './nav-service';

/**
 * Waits for the answer of a screen, wizard or popup that answers through callbacks. `open` brings it up and hands the
 * callbacks over. When it goes away unanswered (hardware back, a link that leads elsewhere, a reset) the promise rejects
 * with `canceled`; so it does when nothing opens. Work that follows an answer belongs behind the promise: a screen that
 * closes first must answer in the same turn.
 */
export async function launchScreen<Answer>(
  open: (answer: Settlement<Answer>) => void | Promise<void>,
  canceled: string,
): Promise<Answer> {
  const answer = settleOnce<Answer>();
  const before = topScreen()?.key;
  await open(answer);
  const opened = topScreen()?.key;
  const cancel = () => answer.reject(new Error(canceled));
  if (!opened || opened === before) cancel();
  else {
    const stopWatching = NavService.getRef().addListener('state', () => {
      if (!isFlowOpen(opened)) cancel();
    });
    answer.promise.then(stopWatching, stopWatching);
  }
  return answer.promise;
}

/** The focused screen of the root stack: for a screen inside a wizard, the wizard. */
export function topScreen(): { key: string; name: string } | undefined {
  const state = NavService.getState();
  return state?.routes[state.index];
}
