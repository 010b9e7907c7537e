import type { NavigationState, PartialState } from '@react-navigation/core';
import { NavService } from '#/navigation/src/nav-service';
import { isPaymentUnclear } from '#/payments/src/charging/pay';
import { alerts } from '#/platform/src/alerts';
import { appCode } from '#/platform/src/app-code';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { globalStreamCall } from '#/video-call/src/call-state';
import { isScreenAwaited } from '#/zelkui/src/lazy-load-screen-proxy/lazy-load-screen-proxy';

/** The page lacks code that only the new release has. It reloads by itself where nobody loses anything by that. */
export const openNewRelease = oneRunAtATime(async (): Promise<void> => {
  const isAwaited = isScreenAwaited();
  // Nobody has done anything yet in a screen that isn't there.
  const isAtStart = countSteps(NavService.getState()) <= (isAwaited ? 1 : 0);
  const isBusy = !isAtStart || appCode.hasTypedText() || globalStreamCall.value || (await isPaymentUnclear());
  if (!isBusy && appCode.reloadOnce()) return;
  // The screen itself says so.
  if (!isAwaited) await offerReload();
});

async function offerReload(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const isWanted = await new Promise<boolean>((resolve) => {
    alerts.alert(content.getString('common.new_release.title'), content.getString('common.new_release.body'), [
      {
        text: content.getString('common.new_release.later'),
        style: 'cancel',
        onPress: () => resolve(false),
      },
      { text: content.getString('common.new_release.reload'), onPress: () => resolve(true) },
    ]);
  });
  if (isWanted) appCode.reload();
}

type State = NavigationState | PartialState<NavigationState>;

/** How far the member has gone from where the app begins, each step of a wizard included. */
function countSteps(state: State | undefined): number {
  if (!state) return 0;
  const steps = state.type === 'stack' ? state.routes.length - 1 : 0;
  return steps + countSteps(state.routes[state.index ?? 0]?.state);
}
