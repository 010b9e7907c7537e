export interface EventRoutingError {
  type: string;
  message: string;
  innerError?: unknown;
}

export interface EventRoutingClient {
  /** Without a user id the traits go to the anonymous user. */
  identify(userId: string | undefined, traits?: Record<string, unknown>): Promise<void>;
  track(event: string, properties?: Record<string, unknown>): Promise<void>;
  flush(): Promise<void>;
}

/** The service that hands each analytics event on to other services. */
export interface EventRouting {
  /** Application life-cycle events are on. `onError` hears what fails after a call has returned. */
  create(writeKey: string, onError: (error: EventRoutingError) => void): EventRoutingClient;
}
