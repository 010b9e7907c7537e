import type { Analytics } from '#/services/src/contracts/analytics';
import { Routes } from '#/services/src/routes';
import { analyticsName } from './analytics-name';
import type { ActiveRoute } from './get-active-route';
import type { ScreenMetadata } from './screen-entry';

/**
 * Reports a move from one screen to another. A route may carry `metadata` of its own among its parameters, which counts
 * before what was registered. The chat reports its view itself, once it knows which chat it shows.
 */
export function reportScreenChange(
  current: ActiveRoute,
  previous: ActiveRoute | undefined,
  registered: ScreenMetadata | undefined,
  analytics: Pick<Analytics, 'setContext' | 'trackScreenView'>,
): void {
  const currentScreen = analyticsName(current);
  const prevScreen = analyticsName(previous);
  if (currentScreen === prevScreen) return;

  const own = metadataIn(current.params);
  const { context = registered?.context, replaceTrack = registered?.replaceTrack } = own;
  const resolved = typeof context === 'function' ? context(current.params) : context;
  if (resolved) analytics.setContext(resolved);

  if (replaceTrack) replaceTrack({ ...current.params, currentScreen, prevScreen });
  else if (currentScreen !== Routes.AppChat)
    void analytics.trackScreenView(currentScreen, { currentScreen, prevScreen });
}

function metadataIn(params: object | undefined): ScreenMetadata {
  return params && 'metadata' in params && params.metadata instanceof Object ? params.metadata : {};
}
