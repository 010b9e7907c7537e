import { mobileAnalytics } from '#/platform/src/mobile-analytics';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/analytics/firebase/user-data');

export async function setUserProperty(name: string, value: string | null): Promise<void> {
  try {
    await mobileAnalytics.setUserProperty(name, value);
  } catch (error) {
    log.error('Firebase Error failed to set user property, error', error);
  }
}

/** Names this installation to the mobile analytics service. */
export function getFBInstanceId(): Promise<string | null> {
  return mobileAnalytics.getInstanceId();
}
