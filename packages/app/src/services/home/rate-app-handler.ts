import { storeRating } from '#/platform/src/store-rating';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/services/home/rate-app-handler');

/** Asks for a rating without waiting for it; `source` tells analytics why, "deeplink". */
export function requestRateApp(source: string): void {
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.RATE_APP_POPUP_TRIGGERED, { source });
  requestRate().catch((error) => log.error('Error rateApp, error', error, { source }));
}

/** Resolves when the store has taken the request; whether it shows its prompt is the store's own affair. */
export async function requestRate(): Promise<void> {
  if (!(await storeRating.request())) throw new Error('Could not process the request for rate the app.');
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.RATE_APP_POPUP_DISPLAYED);
}
