import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { stringAnswer } from '#/me/src/profile-utils/string-answer';
import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';
import { MedicalHistoryButtonPressTargets as Targets } from '#/services/src/targets/medical-history-button-press-targets';
import { MedicalHistoryServerEvents } from '#/services/src/targets/medical-history-server-events';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { FamilyInstance } from '#/wire/src/profile';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { type RunAction, useStepAction } from '../frame/use-step-action';
import { getMedicationItem, isOrlestMedication } from '../medications';
import { MedicalHistoryProgressSteps as Progress } from '../progress-steps';
import { SECTION_ROUTES } from '../section-routes';
import { getSectionItems, idOf, SECTIONS, type Section } from '../sections';
import type { WizardTextKey } from '../static-app-strings';
import type { WizardRoute } from '../step-models';
import { trackStep } from '../track-step';
import { EntryLine } from './entry-line';
import type { MainModel } from './main-model';
import { MainView } from './main-view';
import { startedIn } from './tertiary-title';

export const MainMedications = () => <Main section={SECTIONS.MEDICATIONS} />;
export const MainChronicConditions = () => <Main section={SECTIONS.CHRONIC_CONDITIONS} />;
export const MainAllergies = () => <Main section={SECTIONS.ALLERGIES} />;
export const MainSurgeries = () => <Main section={SECTIONS.SURGERIES} />;
export const MainFamilyHistory = () => <Main section={SECTIONS.FAMILY_HISTORY} />;

type Neighbour = [progress: number, route: WizardRoute];

interface MainStep {
  title: WizardTextKey;
  heading: WizardTextKey;
  add: WizardTextKey;
  progress: number;
  back: Neighbour;
  next: Neighbour;
  /** The answer to this question of an entry stands under its title. Where titles repeat, it tells them apart. */
  shownQuestion?: number;
}

const STEPS: Record<Section, MainStep> = {
  [SECTIONS.MEDICATIONS]: {
    title: 'medical.history.medications.title',
    heading: 'medical.history.main.my.medications.title',
    add: 'medical.history.main.add.medication',
    progress: Progress.MAIN_MEDICATION,
    back: [Progress.INTRO, ROUTES.INTRO],
    next: [Progress.MAIN_CHRONIC_CONDITIONS, ROUTES.MAIN_CHRONIC_CONDITIONS],
  },
  [SECTIONS.CHRONIC_CONDITIONS]: {
    title: 'medical.history.chronic.condition.title',
    heading: 'medical.history.main.my.chronic.conditions.title',
    add: 'medical.history.main.add.chronic.condition',
    progress: Progress.MAIN_CHRONIC_CONDITIONS,
    back: [Progress.MAIN_MEDICATION, ROUTES.MAIN_MEDICATIONS],
    next: [Progress.MAIN_ALLERGIES, ROUTES.MAIN_ALLERGIES],
  },
  [SECTIONS.ALLERGIES]: {
    title: 'medical.history.drug.allergies.title',
    heading: 'medical.history.main.my.drug.allergies.title',
    add: 'medical.history.main.add.drug.allergy',
    progress: Progress.MAIN_ALLERGIES,
    back: [Progress.MAIN_CHRONIC_CONDITIONS, ROUTES.MAIN_CHRONIC_CONDITIONS],
    next: [Progress.MAIN_SURGERIES, ROUTES.MAIN_SURGERIES],
    shownQuestion: 2,
  },
  [SECTIONS.SURGERIES]: {
    title: 'medical.history.surgeries.title',
    heading: 'medical.history.main.my.surgeries.title',
    add: 'medical.history.main.add.surgery',
    progress: Progress.MAIN_SURGERIES,
    back: [Progress.MAIN_ALLERGIES, ROUTES.MAIN_ALLERGIES],
    next: [Progress.MAIN_FAMILY_HISTORY, ROUTES.MAIN_FAMILY_HISTORY],
    shownQuestion: 0,
  },
  [SECTIONS.FAMILY_HISTORY]: {
    title: 'medical.history.family.history.title',
    heading: 'medical.history.main.my.family.history.title',
    add: 'medical.history.main.add.family.history',
    progress: Progress.MAIN_FAMILY_HISTORY,
    back: [Progress.MAIN_SURGERIES, ROUTES.MAIN_SURGERIES],
    next: [Progress.GENERAL_ETHNICITY, ROUTES.GENERAL_ETHNICITY],
    shownQuestion: 0,
  },
};

interface MainProps extends ComponentWithActivityProps {
  model: MainModel;
  section: Section;
}

const SectionList = observer(function SectionList({ model, section, ...activity }: MainProps) {
  const { store } = model;
  const step = STEPS[section];
  const isMedications = section === SECTIONS.MEDICATIONS;
  const run = useStepAction(activity);
  useIsFocusEffect({
    dependencies: [store],
    onDidFocus: async () => {
      // Hardware back arrives here without the router.
      store.completionStep = step.progress;
      activity.showActivity();
      await (isMedications ? store.fetchCdmMedicationData() : store.fetchSectionData());
      activity.hideActivity();
    },
  });

  const leave = (target: Parameters<typeof trackStep>[0], [progress, route]: Neighbour) =>
    run(() => {
      trackStep(target, { section });
      store.completionStep = progress;
      store.router.navigate(route);
    });

  return (
    <MainView
      model={model}
      completionStep={step.progress}
      title={store.appStrings[step.title]}
      mySectionTitle={store.appStrings[step.heading]}
      addItemTitle={store.appStrings[step.add]}
      sectionItems={isMedications ? medicationLines(model, run) : entryLines(model, run, section, step)}
      onAdd={() => leave(Targets.MAIN_ADD_BUTTON, [step.progress, SECTION_ROUTES[section].search])}
      onNextSection={() => leave(MedicalHistoryServerEvents.MEDICAL_HISTORY_SECTION_BYPASSED, step.next)}
      onBackButtonPress={() => leave(Targets.MAIN_BACK_BUTTON, step.back)}
    />
  );
});

const MAIN_ROUTES = Object.values(SECTION_ROUTES).map(({ main }) => main);
const Main = mapNavigationToProps(MAIN_ROUTES, ['model'])(withActivity(SectionList));

function entryLines({ store }: MainModel, run: RunAction, section: Section, step: MainStep): ReactNode[] | null {
  const detailOf = ({ items }: FamilyInstance) => {
    const question = items[step.shownQuestion ?? -1];
    return (question && stringAnswer(question, question.value)) ?? undefined;
  };
  const edit = (entry: FamilyInstance) => {
    trackStep(Targets.MAIN_EDIT_BUTTON, { section });
    store.router.navigate(SECTION_ROUTES[section].edit, entry);
  };
  const lines = getSectionItems(store.meSectionData, section)?.map((entry, index) => (
    <EntryLine
      key={idOf(entry) ?? entry.title}
      title={entry.title}
      details={[detailOf(entry)]}
      actionTitle={store.appStrings['common.edit']}
      pressArea="line"
      onPress={() => run(() => edit(entry))}
      testID={`main.edit.${index}`}
    />
  ));
  return lines ?? null;
}

function medicationLines(model: MainModel, run: RunAction): ReactNode[] | null {
  const { appStrings, cdmMedicationData, meSectionData } = model.store;
  const lines = cdmMedicationData?.map((record, index) => {
    const started = startedIn(record.year_of_start);
    const edit = () => {
      trackStep(Targets.MAIN_EDIT_BUTTON, { section: SECTIONS.MEDICATIONS });
      return model.onMedicationEdit(record);
    };
    const remove = () => {
      trackStep(Targets.MAIN_REMOVE_BUTTON);
      return model.onMedicationRemove(record);
    };
    return isOrlestMedication(record) ? (
      <EntryLine
        key={record.instance_id}
        title={getMedicationItem(getSectionItems(meSectionData, SECTIONS.MEDICATIONS), record)?.title ?? ''}
        details={[started]}
        actionTitle={appStrings['common.remove']}
        pressArea="action"
        onPress={() => run(remove)}
        testID={`main.medication.remove.${index}`}
      />
    ) : (
      <EntryLine
        key={record.instance_id}
        title={record.title ?? ''}
        details={[`${record.form ?? ''} ${record.dosage ?? ''}`, started]}
        actionTitle={appStrings['common.edit']}
        pressArea="line"
        onPress={() => run(edit)}
        testID={`main.medication.edit.${index}`}
      />
    );
  });
  return lines ?? null;
}
