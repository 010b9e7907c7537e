/*
 * Reports launch, foreground and background to analytics, and has Segment send its waiting events
 * shortly after a launch or a return. Launches and trackers share one module-wide timer, which the
 * root calls off when it ends.
 */
import type { AppStateName } from '#/platform/src/app-state/types';
import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { type AppTarget, AppTargets } from '#/services/src/targets/app-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { segment } from '../../analytics/segment/segment';

const log = createLogger('app/src/routers/root/app-state-analytics');

const PAUSE_BEFORE_FLUSH = 2000;

let flush: ReturnType<typeof setTimeout> | undefined;

export function trackLaunch(): void {
  flushSoon();
  track(AppTargets.LAUNCH);
}

export function callOffFlush(): void {
  // Harmless when no timer was set or it has already fired.
  clearTimeout(flush);
}

/** Android reports the state that the app has been in all along once more as a change. */
export function createAppStateTracker(): (state: AppStateName) => void {
  // Belongs to one tracker and covers its first call, whatever the state: on Android 'background',
  // 'active' reports just the foreground.
  let isRepeated = device.os === 'android';
  return (state) => {
    if (isRepeated) {
      isRepeated = false;
    } else if (state === 'active') {
      flushSoon();
      track(AppTargets.FOREGROUND);
    } else if (state === 'background') {
      track(AppTargets.BACKGROUND);
    }
  };
}

function track(target: AppTarget): void {
  void Container.getInstance(Ids.Analytics).trackAppEvent(target, { context: contextTypes.GLOBAL });
}

/** Events of the last run may still wait on the phone. */
function flushSoon(): void {
  callOffFlush();
  // A launch at 0 ms and a return at 500 ms make one flush, at 2500 ms.
  flush = setTimeout(() => {
    segment.flush().catch((error) => log.warn('Events were not sent on', error));
  }, PAUSE_BEFORE_FLUSH);
}
