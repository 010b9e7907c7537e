import type { ForegroundIdleService, IdleDetectionProvider } from '../services/idle/foreground-idle-service';

/** Counts the time since the last touch, while the idle service asks for it. */
export class InactivityTimer implements IdleDetectionProvider {
  private allowance: number | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly service: ForegroundIdleService) {}

  activate(allowance: number): void {
    this.allowance = allowance;
    this.restart();
  }

  deactivate(): void {
    this.allowance = undefined;
    this.service.clearTimeout(this.timer);
  }

  restart(): void {
    if (this.allowance === undefined) return;
    this.service.clearTimeout(this.timer);
    this.timer = this.service.setTimeout(() => this.service.handleIdle(), this.allowance);
  }
}
