import type { FeatureFlagClient, FlagContexts, FlagDetail } from './types';

const listeners = new Map<string, Set<() => void>>();
const connectionListeners = new Set<(isOnline: boolean) => void>();

export const fakeFeatureFlagClient = {
  isInitialized: false,
  contexts: {} as FlagContexts,
  /** What the service says; a key that is missing here is unknown to it. */
  flags: {} as Record<string, unknown>,
  /** The next start or identify rejects with it. */
  failure: undefined as Error | undefined,
  /** Changes a flag and tells whoever follows it. */
  set(key: string, value: unknown): void {
    fakeFeatureFlagClient.flags[key] = value;
    for (const listener of listeners.get(key) ?? []) listener();
  },
  listenerCount: (key: string): number => listeners.get(key)?.size ?? 0,
  changeConnection(isOnline: boolean): void {
    for (const listener of connectionListeners) listener(isOnline);
  },
};

export const featureFlagClient: FeatureFlagClient = {
  start: async (_mobileKey, contexts) => {
    adopt(contexts);
    fakeFeatureFlagClient.isInitialized = true;
  },
  isInitialized: () => fakeFeatureFlagClient.isInitialized,
  identify: async (contexts) => adopt(contexts),
  boolean: (key, defaultValue) => read(key, defaultValue, (value) => typeof value === 'boolean'),
  number: (key, defaultValue) => read(key, defaultValue, (value) => typeof value === 'number'),
  string: (key, defaultValue) => read(key, defaultValue, (value) => typeof value === 'string'),
  json: (key, defaultValue) => read(key, defaultValue, (_value): _value is unknown => true),
  addFlagListener: (key, listener) => {
    listeners.set(key, (listeners.get(key) ?? new Set()).add(listener));
  },
  removeFlagListener: (key, listener) => {
    listeners.get(key)?.delete(listener);
  },
  onConnectionChange: (listener) => {
    connectionListeners.add(listener);
  },
};

function adopt(contexts: FlagContexts): void {
  const { failure } = fakeFeatureFlagClient;
  fakeFeatureFlagClient.failure = undefined;
  if (failure) throw failure;
  fakeFeatureFlagClient.contexts = contexts;
}

function read<Value>(key: string, defaultValue: Value, isValue: (value: unknown) => value is Value): FlagDetail<Value> {
  const { flags } = fakeFeatureFlagClient;
  if (!(key in flags)) return { value: defaultValue, reason: { kind: 'ERROR' } };
  const value = flags[key];
  return isValue(value)
    ? { value, reason: { kind: 'FALLTHROUGH' } }
    : { value: defaultValue, reason: { kind: 'ERROR' } };
}
