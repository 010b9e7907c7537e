/** A context's kind ("user", "device", …) with its key and attributes. */
export interface FlagContexts {
  [kind: string]: { key: string; [attribute: string]: unknown };
}

export interface FlagDetail<Value> {
  value: Value;
  /** `errorKind` tells why the kind is "ERROR": "FLAG_NOT_FOUND", "WRONG_TYPE" … */
  reason: { kind: string; errorKind?: string } | undefined;
}

/** The hosted flag service's own client. Reads before the start or after a failed one give the default. */
export interface FeatureFlagClient {
  /** Rejects when the service does not answer within the time. */
  start(mobileKey: string, contexts: FlagContexts, timeoutSeconds: number): Promise<void>;
  isInitialized(): boolean;
  identify(contexts: FlagContexts): Promise<void>;
  boolean(key: string, defaultValue: boolean): FlagDetail<boolean>;
  number(key: string, defaultValue: number): FlagDetail<number>;
  string(key: string, defaultValue: string): FlagDetail<string>;
  json(key: string, defaultValue: unknown): FlagDetail<unknown>;
  addFlagListener(key: string, listener: () => void): void;
  removeFlagListener(key: string, listener: () => void): void;
  onConnectionChange(listener: (isOnline: boolean) => void): void;
}
