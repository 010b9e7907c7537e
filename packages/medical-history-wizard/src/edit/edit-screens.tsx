import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { MedicalHistoryButtonPressTargets as Targets } from '#/services/src/targets/medical-history-button-press-targets';
import type { ProfileGroup } from '#/wire/src/profile';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { MultiSelection } from '../frame/multi-selection';
import { StepFrame } from '../frame/step-frame';
import { type RunAction, useStepAction } from '../frame/use-step-action';
import { SECTION_ROUTES } from '../section-routes';
import { SECTIONS, type Section } from '../sections';
import type { WizardTextKey } from '../static-app-strings';
import type { StepOverrides } from '../step-models';
import { trackStep } from '../track-step';
import { DropDown, FreeText } from './edit-inputs';
import { type AnsweredItem, EditItem, questionFor } from './edit-item';
import type { EditModel } from './edit-model';
import { MedicationInputs } from './medication-inputs';

export const EditMedications = () => <Edit section={SECTIONS.MEDICATIONS} />;
export const EditChronicConditions = () => <Edit section={SECTIONS.CHRONIC_CONDITIONS} kind={EditItem.START} />;
export const EditSurgeries = () => <Edit section={SECTIONS.SURGERIES} kind={EditItem.START} />;
export const EditAllergies = () => <Edit section={SECTIONS.ALLERGIES} kind={EditItem.REACTION} />;
export const EditFamilyHistory = () => <Edit section={SECTIONS.FAMILY_HISTORY} kind={EditItem.RELATIVES} />;

interface EditProps extends StepOverrides, ComponentWithActivityProps {
  model: EditModel;
  section: Section;
  /** The answer that is saved beside the comment. A medication is saved as a whole. */
  kind?: AnsweredItem;
}

const EditView = observer(function EditView(props: EditProps) {
  const { model, section, kind, navigateOnSubmitOverride: onDone, showActivity, hideActivity } = props;
  const { store, medicationSectionItem: editData } = model;
  const { appStrings } = store;
  const { main } = SECTION_ROUTES[section];
  const isMedication = section === SECTIONS.MEDICATIONS;
  const run = useStepAction(props);

  useEffect(() => {
    showActivity();
    const isEnough = (groups: ProfileGroup[] | null) => isMedication || model.findIn(groups, section) !== undefined;
    void model.store.fetchSectionData(isEnough).then(() => {
      model.initMembers(section);
      hideActivity();
    });
  }, [model, section, isMedication, showActivity, hideActivity]);

  const save = () => {
    trackStep(Targets.EDIT_SUBMIT_BUTTON, { section });
    return kind ? model.handleSubmit(main, [kind, EditItem.COMMENT], onDone) : model.handleMedicationsSubmit(onDone);
  };
  const remove = () => {
    trackStep(Targets.EDIT_REMOVE_BUTTON, { section });
    return model.onRemove(section, main, onDone);
  };
  const goBack = () => {
    trackStep(Targets.EDIT_BACK_BUTTON, { section });
    store.router.navigate(main);
  };

  const comment = isMedication ? undefined : questionFor(model.sectionItem, EditItem.COMMENT);
  return (
    <StepFrame
      store={store}
      title={isMedication ? editData?.medication.name || appStrings['add.new.medication'] : model.sectionItemTitle}
      subtitle={editData?.brands?.join(', ')}
      previousButtonOverride={props.previousButtonOverride}
      onBackButtonPress={() => run(goBack)}
      footer={
        model.isReady && (
          <ContinueButton
            title={appStrings['common.save.and.continue']}
            disabled={isMedication && model.isDisabled()}
            onPress={() => run(save)}
            testId="edit.continue"
          />
        )
      }
    >
      {model.isReady && (
        <>
          {renderInputs(model, section, run)}
          <FreeText
            model={model}
            editItem={EditItem.COMMENT}
            title={comment?.title || appStrings['medical.history.comment.label']}
            placeholder={comment?.placeholder || appStrings['medical.history.comment.placeholder']}
            autoCorrect
            testId="edit.comment"
          />
          <ContinueButton invert title={appStrings['common.remove']} onPress={() => run(remove)} testId="edit.remove" />
        </>
      )}
    </StepFrame>
  );
});

const EDIT_ROUTES = Object.values(SECTION_ROUTES).map(({ edit }) => edit);
const Edit = mapNavigationToProps(EDIT_ROUTES, ['model', 'navigateOnSubmitOverride', 'previousButtonOverride'])(
  withActivity(EditView),
);

/** What a section asks above the comment. */
function renderInputs(model: EditModel, section: Section, run: RunAction) {
  const { appStrings } = model.store;
  const renderStart = (placeholder: WizardTextKey) => (
    <DropDown
      model={model}
      editItem={EditItem.START}
      placeholder={appStrings[placeholder]}
      value={model.start?.toString()}
      testId="edit.start"
    />
  );
  switch (section) {
    case SECTIONS.MEDICATIONS:
      return (
        <>
          <MedicationInputs model={model} run={run} />
          {renderStart('medical.history.medications.since.when.placeholder')}
          <FreeText
            model={model}
            editItem={EditItem.FREQUENCY}
            title={appStrings['medical.history.medication.frequency.label']}
            placeholder={appStrings['medical.history.medication.frequency.placeholder']}
            autoCorrect
            testId="edit.frequency"
          />
        </>
      );
    case SECTIONS.CHRONIC_CONDITIONS:
      return renderStart('common.since.when');
    case SECTIONS.SURGERIES:
      return renderStart('common.when');
    case SECTIONS.ALLERGIES:
      return (
        <DropDown
          model={model}
          editItem={EditItem.REACTION}
          placeholder={appStrings['medical.history.allergy.reaction.select.placeholder']}
          value={model.reactions.map(({ title }) => title).join(', ')}
          testId="edit.reaction"
        />
      );
    case SECTIONS.FAMILY_HISTORY:
      return (
        <MultiSelection
          options={model.relatives}
          selectedOptions={model.selectedRelatives}
          onPress={(relative) => model.onSelectedRelatives(relative)}
          testId="edit.relatives"
        />
      );
  }
}
