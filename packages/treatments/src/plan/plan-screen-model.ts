import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NewestRun } from '#/utils/src/async/newest-run';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { TreatmentPlanInfo } from '#/wire/src/treatments';
import { pickAddress } from '../address/pick-address';
import { createSummaryDataFromResponse, type MedicationInfoData, type SummaryData } from '../records/summary';
import type { PlanSubscription, TreatmentPlan } from '../records/treatment-plan';
import { onDrugInfoPress } from '../texts/treatments';
import { handleEditPayments } from './edit-payments';
import { TreatmentPlanService } from './treatment-plan-service';

const log = createLogger('treatments/src/plan/plan-screen-model');

/** What the screens of a plan share: its medication, its next order, and where and by whom that is received and paid. */
export class PlanScreenModel {
  info: TreatmentPlanInfo | 'loading' | 'failed' = 'loading';
  private isReading = false;
  /** What is known may no longer hold: the order would go to another address, or be paid with another card. */
  protected isOutdated = false;
  private readonly loads = new NewestRun();

  constructor(
    public treatmentPlan: TreatmentPlan,
    readonly symptomCode: string | undefined,
    readonly chatId: string | undefined,
  ) {
    makeObservable<PlanScreenModel, 'isReading'>(this, {
      treatmentPlan: observableRef,
      info: observableRef,
      isReading: observable,
      isLoading: computed,
      summaryData: computed,
      changePlan: action,
    });
  }

  get isLoading(): boolean {
    return this.isReading || TreatmentPlanService.isLoading;
  }

  get medicationInfoData(): MedicationInfoData | undefined {
    return this.knownInfo?.medication_data;
  }

  /** Of the next order. */
  get summaryData(): SummaryData | undefined {
    const preview = this.knownInfo?.order_preview;
    return preview && createSummaryDataFromResponse(preview);
  }

  /** A content key, for a plan that is not mailed. */
  get planInfoText(): string | undefined {
    return this.treatmentPlan.mailOrder ? undefined : this.knownInfo?.info;
  }

  get subscription(): PlanSubscription {
    const info = this.knownInfo;
    return {
      subscriptionStatus: info?.subscription_status,
      cancelAtPeriodEnd: info?.subscription_cancel_at_period_end,
      currentPeriodEnd: info?.subscription_current_period_end,
      allowResume: info?.allow_resume !== false,
    };
  }

  protected get knownInfo(): TreatmentPlanInfo | undefined {
    return typeof this.info === 'object' ? this.info : undefined;
  }

  /** What still holds stays when it can't be read again. */
  readonly fetchData = (): Promise<void> => this.load(() => this.readPlan());

  /** The plan may have been changed on another device. What is shown stays until that is known. */
  async refresh(): Promise<void> {
    // What is under way ends in a newer answer.
    if (this.isLoading || !this.knownInfo) return;
    const isNewest = this.loads.start();
    try {
      const take = await this.readPlan();
      if (isNewest()) runInAction(take);
    } catch (error) {
      log.warn('A treatment plan was not read again', error);
    }
  }

  private async load(read: () => Promise<() => void>): Promise<void> {
    const isNewest = this.loads.start();
    runInAction(() => (this.isReading = true));
    try {
      const take = await read();
      if (!isNewest()) return;
      runInAction(take);
      this.isOutdated = false;
    } catch (error) {
      log.error('A treatment plan was not loaded', error);
      if (isNewest() && (!this.knownInfo || this.isOutdated)) runInAction(() => (this.info = 'failed'));
    }
    if (isNewest()) runInAction(() => (this.isReading = false));
  }

  readonly onDrugInfoPress = (): void => onDrugInfoPress(this.medicationInfoData?.name.toLowerCase() ?? '');

  readonly onEditPress = oneRunAtATime(async (edited: string): Promise<void> => {
    const { treatmentPlan: plan } = this;
    const present = this.knownInfo?.order_preview?.payment_method?.card;
    const paymentId = edited === 'payment' ? await handleEditPayments(plan.treatmentType, present) : undefined;
    const addressId = edited === 'address' ? (await pickAddress(plan.treatmentType))?.id : undefined;
    // Also where nothing was chosen: a card may have been removed there, or an address corrected though no answer came.
    this.isOutdated = true;
    if (!paymentId && !addressId) return this.fetchData();
    try {
      this.changePlan(await TreatmentPlanService.updateOrSaySo(plan, { paymentId, addressId }));
    } catch {
      // The member has been told, and the screen keeps what holds.
      return this.fetchData();
    }
    await this.load(() => this.readChanged());
  });

  changePlan(plan: TreatmentPlan): void {
    this.treatmentPlan = plan;
  }

  dispose(): void {
    this.loads.drop();
  }

  /** Gives what is to happen with the reply, if it is still wanted. */
  protected async readPlan(): Promise<() => void> {
    const info = await api.getTreatmentPlanInfo(this.treatmentPlan.id);
    if (!Object.keys(info ?? {}).length) throw new Error('The answer tells nothing of the plan');
    return () => {
      this.info = info;
    };
  }

  /** After another address or card was chosen. */
  protected readChanged(): Promise<() => void> {
    return this.readPlan();
  }
}
