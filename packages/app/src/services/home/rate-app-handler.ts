import { storeRating } from '#/platform/src/store-rating';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/services/home/rate-app-handler');

export const RateAppErrorMessages = {
  FEATURE_FLAG_OFF: 'Rate app feature flag is off.',
  UNKNOWN: 'Could not process the request for rate the app.',
} as const;

/** Asks for a rating without waiting for it; `source` tells analytics why, "deeplink". */
export function requestRateApp(source: string): void {
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.RATE_APP_POPUP_TRIGGERED, { source });
  requestRate().catch((error: Error) => {
    log.info(`Request from the user to rate the app from source ${source} failed. error: ${error.message}`);
    if (error.message !== RateAppErrorMessages.FEATURE_FLAG_OFF) log.error('Error rateApp, error', error);
  });
}

/** Resolves when the store has taken the request; whether it shows its prompt is the store's own affair. */
export async function requestRate(): Promise<void> {
  if (!(await storeRating.request())) throw new Error(RateAppErrorMessages.UNKNOWN);
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.RATE_APP_POPUP_DISPLAYED);
}
