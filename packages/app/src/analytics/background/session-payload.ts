import { appState } from '#/platform/src/app-state';
import { pushNotifications } from '#/platform/src/push-notifications';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { getState } from '../../store/store-holder';
import { analyticsSession } from './analytics-session';
import { getAttributionPayload } from './attribution';
import { getDevicePayload } from './device-payload';

/** What events share that the same session sends. */
export async function getSessionPayload(): Promise<AnalyticsProperties> {
  const { geo } = getState().user.profile;
  const state = appState.current();
  const { startTime } = analyticsSession.get();
  const [permission, attribution, device] = await Promise.all([
    pushNotifications.checkPermission(),
    getAttributionPayload(),
    getDevicePayload(),
  ]);
  return {
    geo,
    device,
    attribution,
    appState: state,
    notificationsEnabled: permission === 'granted',
    appLocale: Container.getInstance(Ids.Content).locale,
    sessionStart: startTime,
    clientEnv: Container.getInstance(Ids.Vezodadev).getEnvironment(),
  };
}
