import { useEffect, useState } from 'react';
import { crashReporter } from '#/platform/src/crash-reporter';
import { featureFlagClient } from '#/platform/src/feature-flag-client';
import type { FlagDetail } from '#/platform/src/feature-flag-client/types';
import { createLogger } from '#/utils/src/logging/create-logger';
import { describeForLog, getIsUserContextInitialized } from './flag-contexts';
import { logFailedRead } from './read-flag';
import { waitForInitWithUser } from './start-flags';

const log = createLogger('utils/src/feature-flags/use-flag');

export function useLaunchdarklyBoolean(key: string, defaultValue: boolean, shouldWaitForInitWithUser = false): boolean {
  return useFlag(readBoolean, key, defaultValue, shouldWaitForInitWithUser);
}

/** What the service holds is anybody's JSON: the caller checks its fields. */
export function useLaunchdarklyJSON(key: string, defaultValue: unknown, shouldWaitForInitWithUser = false): unknown {
  return useFlag(readJson, key, defaultValue, shouldWaitForInitWithUser);
}

export function useLaunchdarklyString(key: string, defaultValue: string): string {
  return useFlag(readString, key, defaultValue, false);
}

export function useLaunchdarklyNumber(key: string, defaultValue: number): number {
  return useFlag(readNumber, key, defaultValue, false);
}

type Read<Value> = (key: string, defaultValue: Value) => FlagDetail<Value>;

const readBoolean: Read<boolean> = (key, defaultValue) => featureFlagClient.boolean(key, defaultValue);
const readJson: Read<unknown> = (key, defaultValue) => featureFlagClient.json(key, defaultValue);
const readString: Read<string> = (key, defaultValue) => featureFlagClient.string(key, defaultValue);
const readNumber: Read<number> = (key, defaultValue) => featureFlagClient.number(key, defaultValue);

function useFlag<Value>(read: Read<Value>, key: string, defaultValue: Value, shouldWait: boolean): Value {
  const isUserReady = useIsUserReady();
  const isWaiting = shouldWait && !isUserReady;
  const [firstDefault] = useState(() => defaultValue);
  // Read at once, so that a screen never shows its default for a moment.
  const [value, setValue] = useState(() => (isWaiting ? firstDefault : valueOr(read, key, firstDefault)));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the flags are read anew once a user is known.
  useEffect(() => {
    if (isWaiting) return;
    const update = () => {
      try {
        const detail = read(key, firstDefault);
        setValue(() => detail.value);
        const { reason } = detail;
        if (reason?.kind === 'ERROR') {
          log.warn('Flag evaluation detail', undefined, describeForLog({ flagKey: key, reason }));
        }
      } catch (error) {
        logFailedRead(key, error);
        crashReporter.addBreadcrumb('Could not fetch flag', { flagKey: key });
        crashReporter.captureException(error);
      }
    };
    update();
    featureFlagClient.addFlagListener(key, update);
    return () => featureFlagClient.removeFlagListener(key, update);
  }, [read, key, firstDefault, isWaiting, isUserReady]);

  return value;
}

function useIsUserReady(): boolean {
  const [isReady, setReady] = useState(getIsUserContextInitialized);
  useEffect(() => {
    if (isReady) return;
    let isShown = true;
    void waitForInitWithUser().then(() => {
      if (isShown) setReady(true);
    });
    return () => {
      isShown = false;
    };
  }, [isReady]);
  return isReady;
}

/** The effect that follows reads again and reports a failure. */
function valueOr<Value>(read: Read<Value>, key: string, defaultValue: Value): Value {
  try {
    return read(key, defaultValue).value;
  } catch {
    return defaultValue;
  }
}
