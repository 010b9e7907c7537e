import { createClient, ErrorType, type JsonMap } from '@segment/analytics-react-native';
import { buildConfiguration } from '#/platform/src/configuration';
import type { EventRouting } from './types';

export const eventRouting: EventRouting = {
  create: (writeKey, onError) => {
    const client = createClient({
      writeKey,
      trackAppLifecycleEvents: true,
      debug: false,
      errorHandler: ({ type, message, innerError }) => onError({ type: ErrorType[type], message, innerError }),
      ...endpoint(),
    });
    return {
      // Told of nobody, the client would keep the former user's id and traits on the phone, and send events in their name.
      identify: (userId, traits) =>
        userId || traits ? client.identify(userId, traits && toJson(traits)) : client.reset(),
      track: (event, properties) => client.track(event, properties && toJson(properties)),
      flush: () => client.flush(),
    };
  },
};

/** The client stores events until they are sent, and takes nothing that it could not store. */
function toJson(record: Record<string, unknown>): JsonMap {
  return JSON.parse(JSON.stringify(record));
}

/** The vendor's own unless the build names another. */
function endpoint() {
  const address = buildConfiguration.ZELK_ANALYTICS_URL;
  if (!address) return {};
  const proxy = `${address}/routing`;
  return { proxy, cdnProxy: proxy, useSegmentEndpoints: true, allowInsecureProxy: proxy.startsWith('http://') };
}
