import { device } from '#/platform/src/device';
import { eventRouting } from '#/platform/src/event-routing';
import type { EventRoutingClient, EventRoutingError } from '#/platform/src/event-routing/types';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/analytics/segment/segment');

let client: EventRoutingClient | undefined;
let identifiedId = '';
resetAtLogout(() => {
  identifiedId = '';
});

/** The event-routing service. Until the start-up has called `init`, nothing is sent. */
export const segment = {
  init(writeKey: string): void {
    client = eventRouting.create(writeKey, segmentErrorHandler);
    identifiedId = '';
  },

  async identify(userId: string | undefined, traits?: AnalyticsProperties): Promise<void> {
    try {
      await client?.identify(userId, traits);
    } catch (error) {
      log.error('Segment Error: failed to identify user on segment.', error);
    }
  },

  /** Tells whose event it is, and the service itself whenever that changes. */
  async track(event: string, properties: AnalyticsProperties): Promise<void> {
    if (!client) return;
    const { userId } = Container.getInstance(Ids.UserProvider);
    if (userId && userId !== identifiedId) {
      identifiedId = userId;
      void segment.identify(userId);
    }
    await client.track(event, { ...properties, user_id: userId });
  },

  /** Has the service send what it holds back for a larger parcel. */
  async flush(): Promise<void> {
    await client?.flush();
  },

  /**
   * For the headers of every request. The phone is asked and not the service's client, which knows no mobile network, and
   * nothing at all at the start.
   */
  async getDeviceData() {
    return {
      'device-timezone': device.timeZone,
      // No request fails because the phone doesn't answer.
      'device-network-carrier': await device.carrier().catch(() => undefined),
      'device-locale': device.locale,
      'os-version': device.osVersion,
      'os-name': device.osName,
      'device-model': device.model,
      'device-manufacturer': device.manufacturer,
    };
  },
};

function segmentErrorHandler({ type, message, innerError }: EventRoutingError): void {
  log.error('Segment Error: error from segment error handler callback', innerError, { type, message });
}
