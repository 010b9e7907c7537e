import type { IdleHandler, IdleService } from './idle-service';

/** The view that sees every touch. It runs its timer through the service and calls `handleIdle` when it runs out. */
export interface IdleDetectionProvider {
  activate(timeout: number): void;
  deactivate(): void;
}

type Timer = ReturnType<typeof setTimeout>;

/** Hands the count to the view that sees touches, also when that isn't mounted yet. */
export class ForegroundIdleService implements IdleService {
  private idleHandler: IdleHandler | undefined;
  private provider: IdleDetectionProvider | undefined;
  private latestTimeoutStart: number | undefined;
  /** The last thing asked for while there was no provider. */
  private pendingAction: (() => void) | undefined;

  registerIdleListener(handler: IdleHandler): void {
    this.idleHandler = handler;
  }

  registerIdleDetectionProvider(provider: IdleDetectionProvider): void {
    this.provider = provider;
    const pending = this.pendingAction;
    this.pendingAction = undefined;
    pending?.();
  }

  activate(allowance: number): void {
    if (this.provider) this.provider.activate(allowance);
    else this.pendingAction = () => this.activate(allowance);
  }

  deactivate(): number | undefined {
    if (!this.provider) {
      this.pendingAction = () => this.deactivate();
      return undefined;
    }
    const idle = this.latestTimeoutStart === undefined ? undefined : Date.now() - this.latestTimeoutStart;
    this.provider.deactivate();
    return idle;
  }

  handleIdle(): void {
    this.idleHandler?.handleForegroundIdle();
    this.deactivate();
  }

  // The provider's timer functions: they note when nobody had touched the screen yet.

  readonly setTimeout = (callback: () => void, milliseconds: number): Timer => {
    this.latestTimeoutStart = Date.now();
    return setTimeout(callback, milliseconds);
  };

  readonly clearTimeout = (timer: Timer | undefined): void => {
    this.latestTimeoutStart = undefined;
    clearTimeout(timer);
  };
}
