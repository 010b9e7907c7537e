/*
 * Builds the app's flag client on top of a vendor connection that the caller knows how to open.
 * `start` opens it, follows its events and waits for the outcome; until a connection exists, reads
 * give their defaults and `identify` throws. Listeners are kept here and not in the vendor's
 * client, so they can be added before the start. Whether flags have arrived and whether the
 * connection is up are remembered between events.
 */
import type { LDClient, LDEvaluationDetailTyped, LDMultiKindContext } from '@launchdarkly/js-client-sdk';
import type { FeatureFlagClient, FlagContexts, FlagDetail } from './types';

type Reader = Pick<
  LDClient,
  'boolVariationDetail' | 'numberVariationDetail' | 'stringVariationDetail' | 'jsonVariationDetail' | 'on'
>;

/**
 * `error` may be missing even on a failure; the status alone decides.
 */
interface Outcome {
  status: string;
  error?: Error;
}

/** The service's client for phones and the one for browsers read flags alike, but open and identify each in its way. */
export interface VendorConnection {
  reader: Reader;
  started: Promise<Outcome>;
  identify(context: LDMultiKindContext): Promise<Outcome>;
}

type Open = (mobileKey: string, context: LDMultiKindContext, timeoutSeconds: number) => Promise<VendorConnection>;

/** Every change of a context closes one connection and opens another. */
const CONNECTING = ['INITIALIZING', 'CLOSED'];

export function createFlagClient(open: Open): FeatureFlagClient {
  // By flag key, so a change calls only those who listen to one of the changed flags.
  const flagListeners = new Map<string, Set<() => void>>();
  const connectionListeners = new Set<(isOnline: boolean) => void>();
  let connection: VendorConnection | undefined;
  let isInitialized = false;
  // Undefined until the first definite state, so that this one is told whether it is good or bad.
  let isOnline: boolean | undefined;

  const follow = (reader: Reader) => {
    reader.on('initialized', () => {
      isInitialized = true;
    });
    reader.on('change', (_context, keys: string[]) => {
      for (const key of keys) for (const listener of flagListeners.get(key) ?? []) listener();
    });
    reader.on('dataSourceStatus', ({ state }: { state: string }) => {
      // Tells only of a turn: VALID, INITIALIZING, VALID calls the listeners once, with true.
      // After that, INTERRUPTED calls them with false, and a second INTERRUPTED with nothing.
      if (CONNECTING.includes(state) || isOnline === (state === 'VALID')) return;
      isOnline = state === 'VALID';
      for (const listener of connectionListeners) listener(isOnline);
    });
  };

  const read = <Value>(
    defaultValue: Value,
    evaluate: (reader: Reader) => LDEvaluationDetailTyped<Value>,
  ): FlagDetail<Value> => {
    // Without a reason, as nothing has been evaluated yet.
    if (!connection) return { value: defaultValue, reason: undefined };
    const { value, reason } = evaluate(connection.reader);
    // Flags that are still on their way can't be found, which is no fault.
    return { value, reason: (isInitialized && reason) || undefined };
  };

  return {
    start: async (mobileKey, contexts, timeoutSeconds) => {
      // Kept before the start has succeeded: from here on reads go to the vendor's client, even if
      // the start then fails.
      connection = await open(mobileKey, multiKind(contexts), timeoutSeconds);
      // Followed before waiting, so that no event during the start is missed. After a start that
      // failed, a late "initialized" still marks the flags as there.
      follow(connection.reader);
      demandSuccess(await connection.started);
      isInitialized = true;
    },
    isInitialized: () => isInitialized,
    identify: async (contexts) => {
      if (!connection) throw new Error('The flag client has not started');
      demandSuccess(await connection.identify(multiKind(contexts)));
    },
    boolean: (key, byDefault) => read(byDefault, (reader) => reader.boolVariationDetail(key, byDefault)),
    number: (key, byDefault) => read(byDefault, (reader) => reader.numberVariationDetail(key, byDefault)),
    string: (key, byDefault) => read(byDefault, (reader) => reader.stringVariationDetail(key, byDefault)),
    json: (key, byDefault) => read(byDefault, (reader) => reader.jsonVariationDetail(key, byDefault)),
    addFlagListener: (key, listener) => {
      // A listener that is added twice for a key is held once, so one removal is enough.
      flagListeners.set(key, (flagListeners.get(key) ?? new Set()).add(listener));
    },
    removeFlagListener: (key, listener) => {
      flagListeners.get(key)?.delete(listener);
    },
    onConnectionChange: (listener) => {
      connectionListeners.add(listener);
    },
  };
}

function multiKind(contexts: FlagContexts): LDMultiKindContext {
  // The vendor's form for several contexts at once: each stands under its own kind, beside the
  // kind "multi".
  return { kind: 'multi', ...contexts };
}

/** "shed" is one: a newer context took the place of this one before it was sent. */
function demandSuccess({ status, error }: Outcome): void {
  // Any other status counts as a failure. With "timeout" and no error, the message is "The flag
  // service: timeout".
  if (!['complete', 'completed', 'shed'].includes(status)) throw error ?? new Error(`The flag service: ${status}`);
}
