import { device } from '#/platform/src/device';
import { featureFlagClient } from '#/platform/src/feature-flag-client';
import type { FlagContexts } from '#/platform/src/feature-flag-client/types';
import { atMost } from '#/utils/src/async/at-most';
import { untilFetched } from '#/utils/src/async/until-fetched';
import { Emitter, waitOnce } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import {
  describeForLog,
  getIsUserContextInitialized,
  holdContexts,
  repeatUserContext,
  USER_CONTEXT_SET,
} from './flag-contexts';

const log = createLogger('utils/src/feature-flags/start-flags');
const START_ENDED = 'INIT SDK';
const START_TIMEOUT_SECONDS = 5;
/** In milliseconds, where a browser can't fetch the client. Its flags then come later. */
const PATIENCE = 10_000;

let hasStartEnded = false;

/** Resolves when the start has ended, well or badly: the app goes on with every caller's default. */
export async function initLaunchDarkly(mobileKey: string): Promise<void> {
  featureFlagClient.onConnectionChange((isOnline) => {
    const connectionMode = isOnline ? 'online' : 'offline';
    log.info(`Launchdarkly connection mode changed to ${connectionMode}`, describeForLog({ connectionMode }));
  });
  const contexts = holdContexts({ application: describeApplication(), device: describeDevice() });
  const report = (error: unknown) => log.error('LD error!', error);
  const start = untilFetched(() => featureFlagClient.start(mobileKey, contexts, START_TIMEOUT_SECONDS)).catch(report);
  await atMost(PATIENCE, start.then(repeatUserContext).catch(report));
  hasStartEnded = true;
  Emitter.emit(START_ENDED);
}

/** Also ends after a failed start. The client goes on asking by itself. */
export async function waitForSDKInit(): Promise<void> {
  if (!hasStartEnded) await waitOnce(START_ENDED);
}

export async function waitForInitWithUser(): Promise<void> {
  await Promise.all([waitForSDKInit(), getIsUserContextInitialized() || waitOnce(USER_CONTEXT_SET)]);
}

function describeApplication(): FlagContexts[string] {
  const { appVersion, buildNumber, bundleId } = device;
  return {
    key: `application-${bundleId}-${appVersion}`,
    kind: 'application',
    build_number: Number(buildNumber),
    application_version: appVersion,
    bundle_id: bundleId,
    is_debug: false,
  };
}

function describeDevice(): FlagContexts[string] {
  const { appVersion, osName, osVersion } = device;
  return { key: `device-${osName}-${appVersion}`, kind: 'device', os_name: osName, os_version: osVersion };
}
