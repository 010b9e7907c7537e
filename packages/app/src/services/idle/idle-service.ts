/** Told by the services when the allowance is used up. */
export interface IdleHandler {
  handleForegroundIdle(): void;
  handleBackgroundIdle(): void;
}

/** Counts idle time in one of the two states that the app can be in. */
export interface IdleService {
  registerIdleListener(handler: IdleHandler): void;
  /** Starts a count that may last this long, in milliseconds. */
  activate(allowance: number): void;
  /** Gives the milliseconds that were idle already, where the service knows them. */
  deactivate(): number | undefined;
}
