import { crashReporter } from '#/platform/src/crash-reporter';
import { mobileAnalytics } from '#/platform/src/mobile-analytics';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { AppTargets } from '#/services/src/targets/app-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getAttributionPayload } from '../background/attribution';
import type { Logger } from '../event-logger';
import { shouldReportEvent, type WhiteList } from '../white-list';
import { cutFirebaseParameter, normalizeName, normalizeParameters } from './firebase-form';

const log = createLogger('app/src/analytics/firebase/firebase-logger');

/** Events by which installations are counted against advertisements. */
const firebaseAttributionWhiteList: WhiteList = {
  [EventTemplateNames.FUNNEL]: [FunnelTargets.ANONYMOUS_USER_CREATE],
  [EventTemplateNames.APP]: [AppTargets.SESSION_UPDATE],
};

/** Mobile analytics take every event, without what the session's events share. */
export const firebaseLogger: Logger = {
  async logEvent(name, { defaultPayload }) {
    const isAttributed = shouldReportEvent(name, defaultPayload.target, firebaseAttributionWhiteList);
    const payload = isAttributed ? await withAttribution(defaultPayload) : defaultPayload;
    const parameters = cutFirebaseParameter(normalizeParameters(payload));
    const eventName = normalizeName(name);
    const eventTarget = parameters.target && normalizeName(String(parameters.target));
    try {
      await mobileAnalytics.logEvent(eventName, eventTarget ? { ...parameters, target: eventTarget } : parameters);
    } catch (error) {
      crashReporter.captureException(error, { level: 'fatal', extra: { eventName, eventTarget } });
    }
  },

  async setUserIdentity(id) {
    try {
      await mobileAnalytics.setUserId(id || null);
    } catch (error) {
      log.error('firbase analytics, error', error);
    }
  },
};

/** Who may not be tracked is counted without a name. */
async function withAttribution(payload: AnalyticsProperties): Promise<AnalyticsProperties> {
  const [attribution, mayTrack] = await Promise.all([
    getAttributionPayload(),
    Container.getInstance(Ids.ATT).isGranted(),
  ]);
  return { ...payload, ...(!mayTrack && { memberId: '', device_uniqueId: '' }), attribution };
}
