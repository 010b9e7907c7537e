import { runInAction } from 'mobx';
import { isRouteOpen, leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { getModelForRoute, type ModelArgument, type StepOverrides, type WizardRoute } from './step-models';
import type { Store } from './store';

/** Moves between the steps, each time with a new model, and ends the wizard. */
export class Router {
  constructor(
    private readonly store: Store,
    private readonly cancel?: () => void,
    private readonly submit?: () => void,
  ) {}

  /** Returns to the step if it is open already. */
  navigate(route: WizardRoute, argument?: ModelArgument, overrides?: StepOverrides): void {
    const model = getModelForRoute(route, this.store, argument);
    runInAction(() => (this.store.currentRoute = route));
    NavService.dismissKeyboard();
    NavService.navigateByName(route, { model, ...overrides });
  }

  /**
   * Takes note of the step on screen and returns the question whether it is still open. A step asks it after a request,
   * before it moves on: otherwise a late reply would open the wizard again after the member has closed it.
   */
  watchStep(): () => boolean {
    const key = NavService.getCurrentScreenKey();
    return () => !key || isRouteOpen(key);
  }

  isWizardOpen(): boolean {
    return wizardKey() !== undefined;
  }

  onCancel(): void {
    this.cancel?.();
    closeWizard();
  }

  onSubmit(): void {
    this.submit?.();
    closeWizard();
  }
}

function closeWizard(): void {
  leaveOwnRoute(wizardKey());
}

function wizardKey(): string | undefined {
  return NavService.getState()?.routes.findLast(({ name }) => name === Routes.MedicalHistoryWizard)?.key;
}
