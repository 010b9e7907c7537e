import type { IdleHandler, IdleService } from './idle-service';

/** Timers don't run in the background: the time is measured when the app comes back. */
export class BackgroundIdleService implements IdleService {
  private idleHandler: IdleHandler | undefined;
  private allowance: number | undefined;
  private startedAt = 0;

  registerIdleListener(handler: IdleHandler): void {
    this.idleHandler = handler;
  }

  activate(allowance: number): void {
    this.allowance = allowance;
    this.startedAt = Date.now();
  }

  deactivate(): undefined {
    this.allowance = undefined;
  }

  handleAppToForeground(): void {
    if (this.allowance === undefined || Date.now() - this.startedAt <= this.allowance) return;
    this.idleHandler?.handleBackgroundIdle();
    this.deactivate();
  }
}
