import type { ComponentType } from 'react';
import { isRouteOpen } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import type { PreshareAccountStore } from './account-store';

export interface StepProps {
  router: PreshareAccountRouter;
}

/** One question of an account wizard. */
export interface WizardStep {
  route: string;
  screen: ComponentType<StepProps>;
  /** By their routes: screens that the step opens by itself, such as the camera. */
  sideScreens?: Record<string, ComponentType<StepProps>>;
  /** A step that is not needed is passed over. The first one always shows. */
  isNeeded?(store: PreshareAccountStore): boolean;
  /** Whether the run ends here, whatever steps follow. */
  isLast?(store: PreshareAccountStore): boolean;
  /** Awaited before the next step opens. Rejects when the member gives up; the step then stays. */
  save?(store: PreshareAccountStore): Promise<unknown>;
}

/** The wizard's own stack of screens. */
export interface WizardStack {
  /** The screen that is always there, and shows the run's first step. */
  openFirst(): void;
  open(route: string, params?: object): void;
  /** The key of the screen on top. */
  topKey(): string | undefined;
  close(): void;
}

interface RunEnd {
  /** Saves what the steps have not saved themselves. */
  submit?(store: PreshareAccountStore): Promise<unknown>;
  onDone?(): void;
  onCancel?(): void;
}

/** Leads through the steps of one run. */
export class PreshareAccountRouter {
  private currentIndex = 0;

  constructor(
    readonly store: PreshareAccountStore,
    private readonly steps: readonly WizardStep[],
    private readonly stack: WizardStack,
    private readonly end: RunEnd,
  ) {}

  get firstStep(): WizardStep | undefined {
    return this.steps[0];
  }

  isFirstScreen(): boolean {
    return this.currentIndex === 0;
  }

  isLastScreen(): boolean {
    return this.next() === undefined;
  }

  /** Saves, and opens the next step or ends the run. After a failure everything stays as it is. */
  navigateToNextScreen = oneRunAtATime(async (): Promise<void> => {
    const isStill = this.watchScreen();
    await this.steps[this.currentIndex]?.save?.(this.store);
    if (!isStill()) return;
    const next = this.next();
    if (next !== undefined) return this.show(next);
    await this.end.submit?.(this.store);
    if (isStill()) this.finish();
  });

  navigateToPreviousScreen = (): void => {
    const previous = this.neighbour(-1);
    if (previous === undefined) this.cancel();
    else this.show(previous);
  };

  /** Opens a side screen of the present step. */
  navigate(route: string, params?: object): void {
    NavService.dismissKeyboard();
    this.stack.open(route, { ...params, router: this });
  }

  /** From a side screen back to its step. */
  navigateToStep = (): void => this.show(this.currentIndex);

  /** A step asks after each request whether its screen is still there: a late reply must lead nobody on. */
  watchScreen(): () => boolean {
    const key = this.stack.topKey();
    return () => key !== undefined && isRouteOpen(key);
  }

  // The caller hears first: it takes a wizard that closes without a word for cancelled.

  finish(): void {
    this.end.onDone?.();
    this.stack.close();
  }

  cancel = (): void => {
    this.end.onCancel?.();
    this.stack.close();
  };

  private show(index: number): void {
    this.currentIndex = index;
    NavService.dismissKeyboard();
    if (index === 0) this.stack.openFirst();
    else this.stack.open(this.steps[index]?.route ?? '', { router: this });
  }

  private next(): number | undefined {
    return this.steps[this.currentIndex]?.isLast?.(this.store) ? undefined : this.neighbour(1);
  }

  private neighbour(direction: 1 | -1): number | undefined {
    for (let index = this.currentIndex + direction; ; index += direction) {
      const step = this.steps[index];
      if (!step) return undefined;
      if (step.isNeeded?.(this.store) ?? true) return index;
    }
  }
}
