import { appState } from '#/platform/src/app-state';
import type { AppStateName } from '#/platform/src/app-state/types';
import type { BackgroundIdleService } from './background-idle-service';
import type { ForegroundIdleService } from './foreground-idle-service';
import type { IdleHandler, IdleService } from './idle-service';

/** Reports once when nobody has used the app for too long, whether it lay open or behind other apps. */
export class IdleDetector implements IdleHandler {
  private isActive = false;
  /** Reported since the last activation. */
  private isIdle = false;
  private currentIdleService: IdleService | undefined;
  private readonly idleListeners: Array<() => void> = [];

  constructor(
    private maxIdleTime: number,
    private readonly backgroundIdleService: BackgroundIdleService,
    private readonly foregroundIdleService: ForegroundIdleService,
    activateNow = false,
  ) {
    backgroundIdleService.registerIdleListener(this);
    foregroundIdleService.registerIdleListener(this);
    appState.addListener((state) => {
      if (this.isActive && !this.isIdle) this.follow(state);
    });
    if (activateNow) this.activate();
  }

  addIdleListener(listener: () => void): void {
    this.idleListeners.push(listener);
  }

  /** False when it was on already. */
  activate(): boolean {
    if (this.isActive) return false;
    this.isIdle = false;
    this.follow(appState.current());
    this.isActive = true;
    return true;
  }

  /** True when a count was stopped. */
  deactivate(): boolean {
    if (!this.isActive) return false;
    const counting = this.currentIdleService;
    this.isActive = false;
    this.currentIdleService = undefined;
    counting?.deactivate();
    return !!counting;
  }

  /** Nothing in the app calls it yet. */
  reset(): void {
    this.deactivate();
    this.activate();
  }

  /** Nothing in the app calls it yet. Holds for the counts that start from now on. */
  setTimeout(maxIdleTime: number): void {
    this.maxIdleTime = maxIdleTime;
  }

  handleForegroundIdle(): void {
    this.report(this.foregroundIdleService);
  }

  handleBackgroundIdle(): void {
    this.report(this.backgroundIdleService);
  }

  private follow(state: AppStateName): void {
    if (state === 'active') this.countInForeground();
    else this.countInBackground();
  }

  private countInForeground(): void {
    if (this.currentIdleService === this.backgroundIdleService) {
      this.backgroundIdleService.handleAppToForeground();
      this.backgroundIdleService.deactivate();
    }
    // The next activation starts the next count.
    if (this.isIdle || this.currentIdleService === this.foregroundIdleService) return;
    this.foregroundIdleService.activate(this.maxIdleTime);
    this.currentIdleService = this.foregroundIdleService;
  }

  /** What was idle before the app went away counts as well. */
  private countInBackground(): void {
    if (this.currentIdleService === this.backgroundIdleService) return;
    const idle = this.currentIdleService?.deactivate() ?? 0;
    this.backgroundIdleService.activate(this.maxIdleTime - idle);
    this.currentIdleService = this.backgroundIdleService;
  }

  private report(service: IdleService): void {
    if (this.isIdle || !this.isActive || service !== this.currentIdleService) return;
    this.isIdle = true;
    for (const listener of this.idleListeners) listener();
  }
}
