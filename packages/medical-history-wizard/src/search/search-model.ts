import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { api } from '#/drelmpy-http-api-client/src/api';
import { random } from '#/platform/src/random';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { FamilyInstance, OntologyResult } from '#/wire/src/profile';
import { alertFailure } from '../failure-alerts';
import type { MainModel } from '../main/main-model';
import type { MedicationChoice } from '../medications';
import { addEntry } from '../section-requests';
import { SECTION_ROUTES } from '../section-routes';
import { findListed, getCurrentSectionRootRef, type Section } from '../sections';
import type { StepOverrides } from '../step-models';
import type { Store } from '../store';

const log = createLogger('medical-history-wizard/src/search/search-model');
const LIMIT = 50;

/** Finds a medication, or a term of the ontology for one of the other sections, and leads on to its edit step. */
export class SearchModel {
  searchResultsList: OntologyResult[] = [];
  medicationSearchResultsList: MedicationChoice[] = [];
  searchValue = '';
  /** Set while the last search has failed. */
  searchAgain: (() => Promise<void>) | undefined = undefined;
  private readonly searches = new NewestRun();
  /** By name. The store learns of these only when the edit step has loaded the history again, which may fail. */
  private readonly added = new Map<string, FamilyInstance | string>();
  private readonly memberId: string;

  constructor(
    readonly store: Store,
    readonly mainModel: MainModel,
  ) {
    this.memberId = store.metadata.member_id;
    makeObservable<this, 'setSearchValue'>(this, {
      searchResultsList: observableRef,
      medicationSearchResultsList: observableRef,
      searchValue: observable,
      searchAgain: observableRef,
      hasTyped: computed,
      setSearchValue: action,
    });
  }

  /** The screen follows this and not the text, so that a further letter does not draw the list again. */
  get hasTyped(): boolean {
    return this.searchValue.trim() !== '';
  }

  onMedicationSearchValueChange(text: string): Promise<void> {
    const ask = () => api.medicationSearch({ q: text, limit: LIMIT }, this.memberId);
    return this.search(text, ask, (results) => (this.medicationSearchResultsList = results));
  }

  onSearchValueChange(text: string, section: Section): Promise<void> {
    const query = {
      q: text,
      limit: LIMIT,
      search_session_id: random.uuid(),
      family_uri: getCurrentSectionRootRef(section),
    };
    const ask = () => api.ontologySearch(query, this.memberId);
    return this.search(text, ask, (results) => (this.searchResultsList = results));
  }

  /** Opens the member's own record of the medication, if they have one. Nothing is saved before the edit step. */
  async onMedicationSelectedItem(medication: MedicationChoice, overrides?: StepOverrides): Promise<void> {
    const record = this.store.cdmMedicationData?.find(
      ({ varnelMedData }) => String(varnelMedData?.meds_ingredient.concept_id) === String(medication.code),
    );
    await (record
      ? this.mainModel.onMedicationEdit(record, overrides)
      : this.mainModel.onMedicationSelectedItem(medication, overrides));
    if (this.store.currentRoute === SECTION_ROUTES.Medications.edit) this.setSearchValue('');
  }

  async onSelectedItem(entry: OntologyResult, section: Section, overrides?: StepOverrides): Promise<void> {
    if (await this.openEntry(entry, section, overrides)) this.setSearchValue('');
  }

  async onSelectedNonExistingItem(section: Section, overrides?: StepOverrides): Promise<void> {
    const typed = this.searchValue.trim();
    if (typed) await this.openEntry({ name: typed, value: [typed] }, section, overrides);
  }

  /** Records the entry, unless the history holds it already, and opens its edit step. False when it was not recorded. */
  private async openEntry(result: OntologyResult, section: Section, overrides?: StepOverrides): Promise<boolean> {
    const { router, meSectionData } = this.store;
    const isStepOpen = router.watchStep();
    const name = result.name.toLowerCase();
    let entry = this.added.get(name) ?? findListed(meSectionData, section, name);
    try {
      entry ??= (await addEntry(this.memberId, section, result, meSectionData)) ?? result.name;
      this.added.set(name, entry);
    } catch (error) {
      alertFailure('Error while trying to select', error);
      return false;
    }
    if (isStepOpen()) router.navigate(SECTION_ROUTES[section].edit, entry, overrides);
    return true;
  }

  /** A failed search leaves the list as it is; what was typed can still be added. */
  private async search<Result>(text: string, ask: () => Promise<Result[]>, show: (results: Result[]) => void) {
    const isNewest = this.searches.start();
    this.setSearchValue(text);
    try {
      const results = await ask();
      if (!Array.isArray(results)) throw new Error('The reply to a search is no list');
      if (isNewest()) runInAction(() => show(results));
    } catch (error) {
      log.error('The search failed', error);
      if (isNewest()) runInAction(() => (this.searchAgain = () => this.search(text, ask, show)));
    }
  }

  private setSearchValue(text: string): void {
    this.searchValue = text;
    this.searchAgain = undefined;
  }
}
