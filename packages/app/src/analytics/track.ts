import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { AppTargets } from '#/services/src/targets/app-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { appboyLogger } from './appboy/appboy-logger';
import { addDefaultParams } from './background/default-params';
import { getSessionPayload } from './background/session-payload';
import { EventLogger } from './event-logger';
import { firebaseLogger } from './firebase/firebase-logger';
import { hideIdsInAddresses } from './hide-ids-in-addresses';
import { segmentLogger } from './segment/segment-logger';
import { sentryLogger } from './sentry-logger';

const log = createLogger('app/src/analytics/track');

const eventLogger = new EventLogger();
for (const logger of [firebaseLogger, appboyLogger, sentryLogger, segmentLogger]) eventLogger.addLogger(logger);

/**
 * The only way of an event to the services that collect them. Resolves once they all have been called, whatever they
 * make of it, and rejects when the event could not be put together.
 */
export async function logEvent(name: string, params: AnalyticsProperties = {}): Promise<void> {
  if (Container.getInstance(Ids.Vezodadev).featureIsBot) return;
  const [defaultPayload, basicPayload] = await Promise.all([
    addDefaultParams(hideIdsInAddresses(params), name),
    getSessionPayload(),
  ]);
  eventLogger.logEvent(name, { defaultPayload, basicPayload }).catch((error) => log.error('error in track', error));
}

/** Reports that a session has started. */
export async function trackSession(): Promise<void> {
  try {
    const payload = await getSessionPayload();
    await logEvent(EventTemplateNames.APP, {
      ...payload,
      context: contextTypes.GLOBAL,
      target: AppTargets.SESSION_START,
    });
  } catch (error) {
    log.error('error in track session', error);
  }
}

/** Tells every service whose events follow; `null` after a logout. Nobody has to wait for it. */
export function setUserIdentity(id: string | null, traits?: AnalyticsProperties): void {
  eventLogger
    .setUserIdentity(id, traits)
    .catch((error) => log.error('The user could not be told to every analytics service', error));
}
