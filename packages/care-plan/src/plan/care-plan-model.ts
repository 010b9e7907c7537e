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
import { TaskCompletions } from './task-completions';

const log = createLogger('care-plan/src/plan/care-plan-model');

/** Stands in place of the plan. */
export interface PlanNotice {
  title: string | undefined;
  body: string | undefined;
  isFailure: boolean;
}

/** The plan of one medical case. Every chat about that case shows the same one. */
export class CarePlanModel {
  /** Of the last active plan; while the clinician revises it, that one stays on show. */
  sections: PlanSection[] | undefined = undefined;
  followUpDate: number | undefined = undefined;
  /** Absent while the plan is asked for: until it is known to be active, no task can be completed. */
  status: StatusEnum | undefined = undefined;
  notice: PlanNotice | undefined = undefined;
  isLoading = false;
  readonly completions = new TaskCompletions((id) => this.openTasks.find((task) => task.id === id));
  private planId = '';
  /** The plan was asked for again while it loaded, and may have changed since the service read it. */
  private isOutdated = false;

  constructor(readonly caseId: string) {
    makeObservable(this, {
      sections: observableRef,
      followUpDate: observable,
      status: observable,
      notice: observableRef,
      isLoading: observable,
      hasOpenTask: computed,
    });
  }

  /** Those of the service's list, whatever the member has done to them since. */
  get openTasks(): PlanTask[] {
    return this.sections?.flatMap((section) => (section.type === 'tasks' ? section.references : [])) ?? [];
  }

  get hasOpenTask(): boolean {
    return this.openTasks.some(({ id }) => this.completions.phaseOf(id) !== 'archived');
  }

  /** The service's archive, and what was completed since. */
  archivedTasks(archived: PlanTask[]): PlanTask[] {
    const known = new Set(archived.map(({ id }) => id));
    const completed = this.openTasks.filter(({ id }) => !known.has(id) && this.completions.phaseOf(id) === 'archived');
    return [...archived, ...completed];
  }

  readonly complete = (task: PlanTask): void => this.completions.complete(task, this.planId);

  async load(): Promise<void> {
    this.isOutdated = this.isLoading;
    if (this.isLoading) return;
    const isSameSession = inThisSession();
    const endSync = this.completions.startSync();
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
      runInAction(() => (this.notice = notices.notLoaded()));
    } finally {
      runInAction(() => (this.isLoading = false));
    }
    if (this.isOutdated) await this.load();
  }

  private take(plan: CarePlan): void {
    this.notice = undefined;
    this.status = plan.status;
    this.planId = plan.id;
    if (plan.status === 'active') {
      try {
        this.followUpDate = getFollowupDateFromResponse(plan);
        this.sections = createCarePlanFromResponse(plan);
      } catch (error) {
        log.error('failed to process care plan data', error);
        this.notice = notices.notReadable();
        return;
      }
    }
    if (!this.sections?.length) this.notice = notices.notReady();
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

const models = new Map<string, CarePlanModel>();

resetAtLogout(() => {
  for (const { completions } of models.values()) completions.forget();
  models.clear();
});

/** Plans are kept while the app runs, so that one that is opened again shows at once. */
export function carePlanOfCase(caseId: string): CarePlanModel {
  const model = models.get(caseId) ?? new CarePlanModel(caseId);
  models.set(caseId, model);
  return model;
}
