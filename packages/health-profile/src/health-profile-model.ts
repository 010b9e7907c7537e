import { action, makeObservable, observable, runInAction } from 'mobx';
import type { GroupEditorParams } from '#/me/src/me-screens';
import { alertFailure } from '#/medical-history-wizard/src/failure-alerts';
import {
  type GeneralQuestion,
  generalQuestion,
  NOT_SUBMITTED,
  sendAnswer,
} from '#/medical-history-wizard/src/general/general-information';
import { MainModel } from '#/medical-history-wizard/src/main/main-model';
import type { MedicationEntry } from '#/medical-history-wizard/src/medications';
import { getSectionGroup, type Section } from '#/medical-history-wizard/src/sections';
import type { StepOverrides, WizardRoute } from '#/medical-history-wizard/src/step-models';
import { Store } from '#/medical-history-wizard/src/store';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { MedicalHistoryRoutes as ROUTES, Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { FamilyInstance, ProfileGroup, ProfileQuestion } from '#/wire/src/profile';
import { getSmoking } from './general-info-texts';

const log = createLogger('health-profile/src/health-profile-model');

/** One member's medical history, read through a store of the wizard. Every edit leaves the screen and returns to it. */
export class HealthProfileModel {
  readonly medicalHistoryStore: Store;
  isLoading = true;

  /** Without an id it is the main member's. */
  constructor(private readonly memberId?: string) {
    this.medicalHistoryStore = new Store([], undefined, undefined, memberId);
    makeObservable(this, { isLoading: observable, init: action });
  }

  get isLoaded(): boolean {
    return this.medicalHistoryStore.meSectionData !== null;
  }

  get shownMemberId(): string {
    return this.medicalHistoryStore.metadata.member_id;
  }

  /** Of the general information. Small children aren't asked everything. */
  question(name: GeneralQuestion): ProfileQuestion | undefined {
    return generalQuestion(this.medicalHistoryStore, name);
  }

  getGroup(section: Section): ProfileGroup | undefined {
    return getSectionGroup(this.medicalHistoryStore.meSectionData, section);
  }

  async init(): Promise<void> {
    this.isLoading = true;
    try {
      await this.medicalHistoryStore.init();
    } catch (error) {
      log.error('The health profile was not loaded', error);
    }
    runInAction(() => (this.isLoading = false));
  }

  onEditEthnicity(): void {
    this.openStep(ROUTES.GENERAL_ETHNICITY);
  }

  onEditHeightWeight(): void {
    this.openStep(ROUTES.GENERAL_HEIGHT_WEIGHT);
  }

  onEditSmoking(): void {
    const content = Container.getInstance(Ids.Content);
    const sheet = {
      title: content.getString('health.profile.smoking.modal.title', 'Do you smoke or use tobacco products?'),
      subtitle: content.getString('common.select.one', 'select one').toUpperCase(),
      items: this.question('smoking')?.options ?? [],
      selected: getSmoking(this.question('smoking')),
      onSubmit: (value: unknown) => this.submitSmoking(value),
      navigateOnSubmitOverride: this.returnToProfile,
    };
    // With a key, a double tap opens one sheet.
    NavService.navigate(Routes.BottomModal, sheet, 'smoking');
  }

  onAdd(section: Section): void {
    this.openGroupEditor(section, { autoFocusSearch: true, onUpdateReview: this.returnToProfile });
  }

  onEdit(entry: FamilyInstance, section: Section): void {
    this.openGroupEditor(section, { instance: entry, showsDone: true, onDoneOverride: this.returnToProfile });
  }

  /** Nothing in the app calls it yet. It goes through the wizard's own screens, which know forms and dosages. */
  async onAddMedication(): Promise<void> {
    const store = this.medicalHistoryStore;
    const isProfileOpen = store.router.watchStep();
    // The search needs the records to tell a new medication from one that the member takes. The profile itself doesn't.
    await store.fetchCdmMedicationData();
    if (store.cdmMedicationData && isProfileOpen()) {
      store.router.navigate(ROUTES.SEARCH_MEDICATION, undefined, this.medicationOverrides());
    }
  }

  /** Nothing in the app calls it yet. */
  onEditMedication(record: MedicationEntry): Promise<void> {
    return new MainModel(this.medicalHistoryStore).onMedicationEdit(record, this.medicationOverrides());
  }

  private readonly returnToProfile = (): Promise<void> =>
    this.returnAfter(() => this.medicalHistoryStore.fetchSectionData());

  /** A member who has gone elsewhere while the history was fetched stays there. */
  private async returnAfter(refetch: () => Promise<void>): Promise<void> {
    const screenKey = NavService.getCurrentScreenKey();
    await refetch();
    if (NavService.getCurrentScreenKey() !== screenKey) return;
    NavService.navigate(Routes.HealthProfile, { memberId: this.memberId });
  }

  private openStep(route: WizardRoute): void {
    this.medicalHistoryStore.router.navigate(route, undefined, {
      continueButtonTitleOverride: Container.getInstance(Ids.Content).getString('common.done'),
      navigateOnSubmitOverride: this.returnToProfile,
      previousButtonOverride: () => null,
    });
  }

  private medicationOverrides(): StepOverrides {
    const store = this.medicalHistoryStore;
    const refetch = async () => {
      await store.fetchSectionData();
      await store.fetchCdmMedicationData();
    };
    return { navigateOnSubmitOverride: () => this.returnAfter(refetch), previousButtonOverride: () => null };
  }

  private openGroupEditor(section: Section, params: Partial<GroupEditorParams>): void {
    const group = this.getGroup(section);
    if (!group) return;
    const analyticsExtra = { context: 'me', source: 'me2' };
    NavService.navigate(Routes.GroupEditor, { group, analyticsExtra, memberId: this.shownMemberId, ...params });
  }

  /** Rejects when it fails, so that the sheet stays open. */
  private async submitSmoking(value: unknown): Promise<void> {
    try {
      await sendAnswer(this.shownMemberId, 'smoking', [value]);
    } catch (error) {
      alertFailure(NOT_SUBMITTED, error);
      throw error;
    }
  }
}
