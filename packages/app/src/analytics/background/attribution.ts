import { searchAds } from '#/platform/src/search-ads';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/analytics/background/attribution');

type AppstoreAttribution = Awaited<ReturnType<typeof searchAds.getAttribution>>;

let attribution: Promise<AppstoreAttribution> | undefined;

/** Which advertisement in the store led to this installation. The answer never changes; a failed question is asked again. */
export function getAppstoreAttribution(): Promise<AppstoreAttribution> {
  attribution ??= searchAds.getAttribution().catch((error) => {
    log.error('Failed to retrieve attribution data', error);
    attribution = undefined;
    return null;
  });
  return attribution;
}

export async function getAttributionPayload() {
  const { attributionSource } = accumulatedAttributionData(await getAppstoreAttribution());
  return { attributionSource };
}

export function accumulatedAttributionData(data: AppstoreAttribution) {
  return data ? { attribution: data, attributionSource: 'appstore' } : { attribution: null, attributionSource: null };
}
