import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { isPartner } from '#/wire/src/editions';
import type { Logger } from '../event-logger';
import { segment } from './segment';
import { segmentEventNames } from './segment-event-names';
import { payloadNormalizer } from './segment-properties';

const log = createLogger('app/src/analytics/segment/segment-logger');

/** Event routing takes every event under its product-level name. */
export const segmentLogger: Logger = {
  async logEvent(name, { defaultPayload, basicPayload }) {
    const event = segmentEventNames[name] ?? name;
    const properties = payloadNormalizer({ ...defaultPayload, ...basicPayload });
    try {
      await segment.track(event, { ...properties, context: getAppName() });
    } catch (error) {
      log.error(`Segment Error: failed to send segment event: ${event}`, error);
    }
  },

  setUserIdentity: (id, traits) => segment.identify(id ?? undefined, traits),
};

/** What the service calls "context" is the app that the event comes from, not the member's place in it. */
function getAppName(): string {
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  return isPartner(edition) ? `${edition}-app` : 'dada-vad';
}
