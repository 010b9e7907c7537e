import { featureFlagClient } from '#/platform/src/feature-flag-client';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('utils/src/feature-flags/read-flag');

/** The flag's present value, or the caller's default when the service is down or fails. */
export function readFlag(key: string, defaultValue: boolean): boolean;
export function readFlag(key: string, defaultValue: number): number;
export function readFlag(key: string, defaultValue: string): string;
export function readFlag(key: string, defaultValue: boolean | number | string) {
  try {
    if (typeof defaultValue === 'boolean') return featureFlagClient.boolean(key, defaultValue).value;
    if (typeof defaultValue === 'number') return featureFlagClient.number(key, defaultValue).value;
    return featureFlagClient.string(key, defaultValue).value;
  } catch (error) {
    logFailedRead(key, error);
    return defaultValue;
  }
}

/** For callers that must know of a failed read: it rejects with the client's error. */
export async function fetchLaunchdarklyBoolean(key: string, defaultValue: boolean): Promise<boolean> {
  return orReject(key, () => featureFlagClient.boolean(key, defaultValue).value);
}

export async function fetchLaunchdarklyNumber(key: string, defaultValue: number): Promise<number> {
  return orReject(key, () => featureFlagClient.number(key, defaultValue).value);
}

function orReject<Value>(key: string, read: () => Value): Value {
  try {
    return read();
  } catch (error) {
    logFailedRead(key, error);
    throw error;
  }
}

export function logFailedRead(key: string, error: unknown): void {
  log.error(`LD Could not load flag "${key}"`, error);
}
