import { makeObservable, observable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { readProfile } from '#/me/src/form-cache/flush-me-cache';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';
import { NewestRun } from '#/utils/src/async/newest-run';
import { inThisSession } from '#/utils/src/async/session-scope';
import type { ProfileGroup } from '#/wire/src/profile';
import { alertFailedLoad } from './failure-alerts';
import { GeneralCaseNoteModel } from './general/general-case-note-model';
import { describeKnown, isOrlestMedication, type MedicationEntry, splitFreeText } from './medications';
import { MedicalHistoryProgressSteps } from './progress-steps';
import { Router } from './router';
import { SECTIONS, type Section } from './sections';
import { addDefaults, getStaticAppStrings } from './static-app-strings';
import type { WizardRoute } from './step-models';

export const HISTORY_NOT_LOADED = 'Error while trying to fetch the medical history data';
const MEDICATIONS_NOT_LOADED = 'Error while trying to fetch the cdm varnel medication data';
const EARLIEST_YEAR = 1930;

/** What the steps of the wizard share: one member's history and medications, the texts, and the way to the next step. */
export class Store {
  readonly router: Router;
  /** After `member_id` is changed, the former member's data is out of reach and late replies for them are dropped. */
  readonly metadata: { member_id: string; chatId?: string };
  readonly currentSection = SECTIONS.MEDICATIONS;
  appStrings = getStaticAppStrings();
  minYear = 0;
  maxYear = 0;
  /** A step sets it before it opens the next one. */
  completionStep: number = MedicalHistoryProgressSteps.INTRO;
  currentRoute: WizardRoute = ROUTES.INTRO;
  /** The note isn't stored before the wizard's end, and whoever looks back at an earlier step finds it again. */
  readonly caseNote = new GeneralCaseNoteModel(this);

  private readonly history = new MemberData<ProfileGroup[]>(() => this.metadata.member_id, HISTORY_NOT_LOADED);
  private readonly medications = new MemberData<MedicationEntry[]>(
    () => this.metadata.member_id,
    MEDICATIONS_NOT_LOADED,
  );

  /** Without a member's id it is the main member's history. */
  constructor(
    readonly sectionList: Section[],
    onCancel?: () => void,
    onSubmit?: () => void,
    memberId?: string,
    chatId?: string,
  ) {
    this.metadata = { member_id: memberId ?? '', chatId };
    this.router = new Router(this, onCancel, onSubmit);
    makeObservable(this, { currentRoute: observable });
  }

  /** The groups of the member's history; null until they are loaded. */
  get meSectionData(): ProfileGroup[] | null {
    return this.history.value;
  }

  get cdmMedicationData(): MedicationEntry[] | null {
    return this.medications.value;
  }

  /** Rejects when the texts, the member or the user can't be fetched. */
  async init(): Promise<void> {
    await this.initStaticContent();
    await this.initStoreMembers();
  }

  /**
   * Tells the member of a failure, and keeps what was loaded before. The step stays open only where that is enough for
   * it.
   */
  fetchSectionData(isEnough: (groups: ProfileGroup[] | null) => boolean = Boolean): Promise<void> {
    return this.history.load(async (memberId) => {
      const { items } = await readProfile(memberId, () => api.getMedicalHistoryData('me', memberId));
      if (!items) throw new Error('The reply holds no history');
      return items;
    }, isEnough);
  }

  /** Fails in the same way. */
  fetchCdmMedicationData(): Promise<void> {
    return this.medications.load(getCdmMedication, Boolean);
  }

  private async initStaticContent(): Promise<void> {
    const defaults = getStaticAppStrings();
    const { appStrings = {} } = await api.getStaticContent({
      contentKeys: { appStrings: Object.keys(defaults) },
      contentContext: { locale: Container.getInstance(Ids.Content).locale },
    });
    this.appStrings = addDefaults(appStrings, defaults);
  }

  private async initStoreMembers(): Promise<void> {
    if (!this.metadata.member_id) {
      const mainMemberId = await getMainMemberId();
      // A member may have been chosen meanwhile.
      this.metadata.member_id ||= mainMemberId;
    }
    await this.getUserData();
    await this.fetchSectionData();
  }

  private async getUserData(): Promise<void> {
    const { profile } = await api.getUser();
    this.minYear = Number.parseInt(profile?.dob ?? '', 10) || EARLIEST_YEAR;
    this.maxYear = new Date().getFullYear();
  }
}

/** Data that is only ever handed out for the member for whom it was loaded. */
class MemberData<Value> {
  loaded: { memberId: string; value: Value } | null = null;
  private readonly loads = new NewestRun();

  constructor(
    private readonly currentMember: () => string,
    private readonly failureTitle: string,
  ) {
    makeObservable(this, { loaded: observableRef });
  }

  get value(): Value | null {
    return this.loaded?.memberId === this.currentMember() ? this.loaded.value : null;
  }

  async load(
    fetchValue: (memberId: string) => Promise<Value>,
    isEnough: (held: Value | null) => boolean,
  ): Promise<void> {
    const memberId = this.currentMember();
    const screenKey = NavService.getCurrentScreenKey();
    const isNewest = this.loads.start();
    const isSameSession = inThisSession();
    const counts = () => isNewest() && isSameSession() && memberId === this.currentMember();
    try {
      const value = await fetchValue(memberId);
      if (counts()) runInAction(() => (this.loaded = { memberId, value }));
    } catch (error) {
      if (counts()) alertFailedLoad(this.failureTitle, error, isEnough(this.value) ? undefined : screenKey);
    }
  }
}

async function getMainMemberId(): Promise<string> {
  const main = (await api.getMembers()).members.find((member) => member.is_main_member);
  if (!main) throw new Error('The account has no main member');
  return main.id;
}

async function getCdmMedication(memberId: string): Promise<MedicationEntry[]> {
  const { chronic_medications: stored } = await api.getMedication(memberId);
  if (!stored) throw new Error('The reply holds no list of medications');
  const entries: MedicationEntry[] = [];
  for (const entry of stored) {
    if (entry.concept_id && !isOrlestMedication(entry)) {
      entries.push(describeKnown(entry, await api.getMedicationFullInfo(memberId, entry.concept_id)));
    } else {
      entries.push(entry.concept_free_text ? { ...entry, ...splitFreeText(entry.concept_free_text) } : entry);
    }
  }
  return entries;
}
