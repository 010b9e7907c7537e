import { computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { inThisSession, resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { CarePlan, StatusEnum } from '#/wire/src/care-plan';
import { carePlanService } from '../api/care-plan-service';
import {
  createCarePlanFromResponse,
  getFollowupDateFromResponse,
  type PlanSection,
  type PlanTask,
} from './build-care-plan';
import { ItemListModelDefaultImplementation } from './task-completions';

const log = createLogger('care-plan/src/plan/care-plan-model');

/** Stands in place of the plan. */
export interface CarePlanErrorState {
  title: string | undefined;
  body: string | undefined;
  isFailure: boolean;
}

/** The plan of one medical case. Every chat about that case shows the same one. */
export class CarePlanHomeModelDefaultImplementation {
  /** Of the last active plan; while the clinician revises it, that one stays on show. */
  data: PlanSection[] | undefined = undefined;
  followUpDate: number | undefined = undefined;
  /** Absent while the plan is asked for: until it is known to be active, no task can be completed. */
  status: StatusEnum | undefined = undefined;
  error: CarePlanErrorState | undefined = undefined;
  isLoading = false;
  readonly completions = new ItemListModelDefaultImplementation((id) =>
    this.localItemList.find((task) => task.id === id),
  );
  private carePlanId = '';
  /** The plan was asked for again while it loaded, and may have changed since the service read it. */
  private isOutdated = false;

  constructor(readonly caseId: string) {
    makeObservable(this, {
      data: observableRef,
      followUpDate: observable,
      status: observable,
      error: observableRef,
      isLoading: observable,
      hasOpenTask: computed,
    });
  }

  /** Those of the service's list, whatever the member has done to them since. */
  get localItemList(): PlanTask[] {
    return this.data?.flatMap((section) => (section.type === 'tasks' ? section.references : [])) ?? [];
  }

  get hasOpenTask(): boolean {
    return this.localItemList.some(({ id }) => this.completions.phaseOf(id) !== 'archived');
  }

  /** The service's archive, and what was completed since. */
  localArchiveList(archived: PlanTask[]): PlanTask[] {
    const known = new Set(archived.map(({ id }) => id));
    const completed = this.localItemList.filter(
      ({ id }) => !known.has(id) && this.completions.phaseOf(id) === 'archived',
    );
    return [...archived, ...completed];
  }

  readonly complete = (task: PlanTask): void => this.completions.markUndoable(task, this.carePlanId);

  async fetchData(): Promise<void> {
    this.isOutdated = this.isLoading;
    if (this.isLoading) return;
    const isSameSession = inThisSession();
    const endSync = this.completions.syncWithRemote();
    runInAction(() => {
      this.isLoading = true;
      this.status = undefined;
    });
    try {
      const [plan] = await carePlanService.getCarePlans(this.caseId);
      if (!plan) throw new Error('The case has no care plan');
      if (!isSameSession()) return;
      runInAction(() => {
        this.take(plan);
        endSync();
      });
    } catch (error) {
      if (!isSameSession()) return;
      log.error('failed to fetch care plan data', error);
      runInAction(() => (this.error = notices.notLoaded()));
    } finally {
      runInAction(() => (this.isLoading = false));
    }
    if (this.isOutdated) await this.fetchData();
  }

  private take(plan: CarePlan): void {
    this.error = undefined;
    this.status = plan.status;
    this.carePlanId = plan.id;
    if (plan.status === 'active') {
      try {
        this.followUpDate = getFollowupDateFromResponse(plan);
        this.data = createCarePlanFromResponse(plan);
      } catch (error) {
        log.error('failed to process care plan data', error);
        this.error = notices.notReadable();
        return;
      }
    }
    if (!this.data?.length) this.error = notices.notReady();
  }
}

const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key);

const notices = {
  notLoaded: () => ({
    title: text('carePlan.care_plan_tab.sorry_failed_to_load'),
    body: text('carePlan.care_plan_tab.having_issues_load'),
    isFailure: true,
  }),
  notReadable: () => ({
    title: text('carePlan.care_plan_tab.sorry_failed_to_load'),
    body: text('carePlan.care_plan_tab.having_issues_process'),
    isFailure: true,
  }),
  notReady: () => ({
    title: text('carePlan.care_plan_tab.updating_your_plan'),
    body: text('carePlan.care_plan_tab.message_when_done'),
    isFailure: false,
  }),
};

const models = new Map<string, CarePlanHomeModelDefaultImplementation>();

resetAtLogout(() => {
  for (const { completions } of models.values()) completions.forget();
  models.clear();
});

/** Plans are kept while the app runs, so that one that is opened again shows at once. */
export function carePlanOfCase(caseId: string): CarePlanHomeModelDefaultImplementation {
  const model = models.get(caseId) ?? new CarePlanHomeModelDefaultImplementation(caseId);
  models.set(caseId, model);
  return model;
}
