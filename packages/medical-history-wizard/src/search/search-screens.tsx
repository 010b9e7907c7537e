/*
 * Runs the search steps of the wizard's list sections with one shared component. A step object
 * holds what differs: the texts, the common searches and the calls to make on the SearchModel.
 * Typed text goes through the step to the model, whose observable results then redraw the
 * component. A choice or a typed entry goes on to the model or the router, which opens the edit
 * step.
 */
import { observer } from 'mobx-react-lite';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';
import { MedicalHistoryButtonPressTargets as Targets } from '#/services/src/targets/medical-history-button-press-targets';
import type { OntologyResult } from '#/wire/src/profile';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { useStepAction } from '../frame/use-step-action';
import type { MedicationChoice } from '../medications';
import { SECTION_ROUTES } from '../section-routes';
import { SECTIONS, type Section } from '../sections';
import type { WizardTextKey } from '../static-app-strings';
import type { StepOverrides } from '../step-models';
import { trackStep } from '../track-step';
import {
  getCommonChronicConditionsSearches,
  getCommonDrugAllergiesSearches,
  getCommonFamilyHistorySearches,
  getCommonMedicationSearches,
  getCommonSurgeriesSearches,
} from './common-searches';
import type { SearchModel } from './search-model';
import { SearchView } from './search-view';

/**
 * `Search` and the step objects are constants declared further down. That works because these
 * functions read them only on rendering, when the module has finished loading.
 */
export const SearchMedication = () => <Search step={medications} />;
export const SearchChronicConditions = () => <Search step={chronicConditions} />;
export const SearchAllergies = () => <Search step={allergies} />;
export const SearchSurgeries = () => <Search step={surgeries} />;
export const SearchFamilyHistory = () => <Search step={familyHistory} />;

/**
 * Medications are written out by hand because they fill a result list of their own and are not
 * recorded on being chosen; the other sections record the entry first and then open its edit step.
 */
const medications: SearchStep<MedicationChoice> = {
  section: SECTIONS.MEDICATIONS,
  title: 'medical.history.medications.search.title',
  placeholder: 'medications.search.placeholder.text',
  commonSearches: getCommonMedicationSearches,
  results: (model) => model.medicationSearchResultsList,
  search: (model, text) => model.onMedicationSearchValueChange(text),
  choose: (model, medication, overrides) => model.onMedicationSelectedItem(medication, overrides),
  // Nothing is recorded here. The edit step opens without an argument, so neither a medication nor
  // the typed text is handed to it.
  addTyped: ({ store }, overrides) => store.router.navigate(ROUTES.EDIT_MEDICATION, undefined, overrides),
};

const chronicConditions = ontologySearch(SECTIONS.CHRONIC_CONDITIONS, {
  title: 'medical.history.chronic.condition.search.title',
  placeholder: 'chronic.condition.search.placeholder.text',
  commonSearches: getCommonChronicConditionsSearches,
});

const allergies = ontologySearch(SECTIONS.ALLERGIES, {
  title: 'medical.history.drug.allergies.search.title',
  placeholder: 'drug.allergies.search.placeholder.text',
  commonSearches: getCommonDrugAllergiesSearches,
});

const surgeries = ontologySearch(SECTIONS.SURGERIES, {
  title: 'medical.history.surgeries.search.title',
  placeholder: 'surgeries.search.placeholder.text',
  commonSearches: getCommonSurgeriesSearches,
});

const familyHistory = ontologySearch(SECTIONS.FAMILY_HISTORY, {
  title: 'medical.history.family.history.search.title',
  placeholder: 'family.history.search.placeholder.text',
  commonSearches: getCommonFamilyHistorySearches,
});

interface SearchContent<Entry> {
  title: WizardTextKey;
  placeholder: WizardTextKey;
  /**
   * A function and not a list, so that the content service is asked for the texts when the step is
   * drawn, not while the module loads.
   */
  commonSearches(): Entry[];
}

interface SearchStep<Entry> extends SearchContent<Entry> {
  section: Section;
  results(model: SearchModel): Entry[];
  search(model: SearchModel, text: string): Promise<void>;
  /**
   * Written as a method on purpose: TypeScript compares method parameters loosely, so a step for
   * medications alone fits the wider entry type in SearchProps. As a function property it would be
   * refused under strict function types.
   */
  choose(model: SearchModel, entry: Entry, overrides: StepOverrides): Promise<void>;
  /**
   * May return nothing, since the medication step only navigates, while the ontology steps wait
   * for a request.
   */
  addTyped(model: SearchModel, overrides: StepOverrides): void | Promise<void>;
}

interface SearchProps extends StepOverrides, ComponentWithActivityProps {
  model: SearchModel;
  step: SearchStep<MedicationChoice | OntologyResult>;
}

/**
 * Has to stay a function declaration: the constants above call it while the module loads, before
 * this point is reached, and only a declaration is hoisted with its body.
 */
function ontologySearch(section: Section, content: SearchContent<OntologyResult>): SearchStep<OntologyResult> {
  return {
    section,
    ...content,
    results: (model) => model.searchResultsList,
    search: (model, text) => model.onSearchValueChange(text, section),
    choose: (model, entry, overrides) => model.onSelectedItem(entry, section, overrides),
    addTyped: (model, overrides) => model.onSelectedNonExistingItem(section, overrides),
  };
}

/**
 * The model's observables are read here, during the observer's own render, and handed on as plain
 * values. SearchView is not an observer, so it would not redraw by itself if it were given the
 * model instead.
 */
const SectionSearch = observer(function SectionSearch(props: SearchProps) {
  const { model, step, navigateOnSubmitOverride, previousButtonOverride } = props;
  const { store } = model;
  const { section } = step;
  const run = useStepAction(props);
  // Every way on takes them along: a step that the health profile opened must not lead into the rest of the wizard.
  const overrides = { navigateOnSubmitOverride, previousButtonOverride };

  // The model catches a failed request itself and sets `searchAgain`, so the indicator is hidden
  // after a failure too. A search method that let its request's error through would leave it
  // showing.
  const search = async (text: string) => {
    props.showActivity();
    await step.search(model, text);
    props.hideActivity();
  };
  const choose = (entry: MedicationChoice | OntologyResult) => {
    // Tracked before the choice is carried out, so the event also counts a choice whose recording
    // then fails.
    trackStep(Targets.SEARCH_SELECT, { section, code: entry.code });
    return step.choose(model, entry, overrides);
  };
  const goBack = () => {
    trackStep(Targets.SEARCH_BACK_BUTTON, { section });
    store.router.navigate(SECTION_ROUTES[section].main);
  };

  return (
    <SearchView
      store={store}
      section={section}
      title={store.appStrings[step.title]}
      placeholder={store.appStrings[step.placeholder]}
      hasTyped={model.hasTyped}
      commonSearches={step.commonSearches()}
      searchResultsList={step.results(model)}
      searchAgain={model.searchAgain}
      previousButtonOverride={previousButtonOverride}
      onSearchValueChange={search}
      onSelectedItem={(entry) => run(() => choose(entry))}
      onNonExistingItemPress={() => run(() => step.addTyped(model, overrides))}
      onBackButtonPress={() => run(goBack)}
    />
  );
});

const SEARCH_ROUTES = Object.values(SECTION_ROUTES).map(({ search }) => search);
/**
 * These names are the params that Router.navigate sends along: the model, with the overrides
 * spread beside it. A renamed param has to change in both places.
 */
const Search = mapNavigationToProps(SEARCH_ROUTES, ['model', 'navigateOnSubmitOverride', 'previousButtonOverride'])(
  withActivity(SectionSearch),
);
