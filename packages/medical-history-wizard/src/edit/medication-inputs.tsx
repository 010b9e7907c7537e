import { observer } from 'mobx-react-lite';
import type { RunAction } from '../frame/use-step-action';
import { dosageLabel } from '../medications';
import { ChoiceButtons, DropDown, FreeText } from './edit-inputs';
import { EditItem } from './edit-item';
import { type EditModel, MOST_BUTTONS } from './edit-model';

/** Which product it is: form, dosage and variant, chosen where the backend knows the medication and typed where not. */
export const MedicationInputs = observer(function MedicationInputs({
  model,
  run,
}: {
  model: EditModel;
  run: RunAction;
}) {
  const { forms, multiDosages } = model;
  const { appStrings } = model.store;
  if (forms.length === 0) return <TypedMedication model={model} />;

  const dosages = model.dosages.map(dosageLabel);
  return (
    <>
      {forms.length > MOST_BUTTONS ? (
        <DropDown
          model={model}
          editItem={EditItem.FORMS}
          caption={appStrings['medical.history.medication.forms']}
          placeholder={appStrings['medical.history.forms.select.placeholder']}
          value={forms[model.selectedFormIndex]}
          testId="edit.form.dropdown"
        />
      ) : (
        <ChoiceButtons
          heading={appStrings['medical.history.medication.forms']}
          labels={forms}
          selectedIndex={model.selectedFormIndex}
          onPress={(index) => run(() => model.onSelectedForm(index))}
          testId="edit.form.buttons"
        />
      )}
      {dosages.length > MOST_BUTTONS && (
        <DropDown
          model={model}
          editItem={EditItem.DOSAGES}
          placeholder={appStrings['medical.history.dosages.select.placeholder']}
          value={dosages[model.selectedDosageIndex]}
          testId="edit.dosage.dropdown"
        />
      )}
      {dosages.length > 0 && dosages.length <= MOST_BUTTONS && (
        <ChoiceButtons
          heading={appStrings['medical.history.medication.dosages']}
          labels={dosages}
          selectedIndex={model.selectedDosageIndex}
          onPress={(index) => model.onSelectedDosage(index)}
          testId="edit.dosage.buttons"
        />
      )}
      {multiDosages.length > 0 && (
        <DropDown
          model={model}
          editItem={EditItem.VARIANT}
          placeholder={appStrings['medical.history.medications.variant.placeholder']}
          value={multiDosages[model.selectedVariantIndex]?.name}
          testId="edit.variant.dropdown"
        />
      )}
    </>
  );
});

const TYPED_FIELDS = [
  [EditItem.MEDICATION_NAME, 'medical.history.medication.text', 'edit.medication.name.input'],
  [EditItem.FORM, 'medical.history.form.text', 'edit.medication.form.input'],
  [EditItem.DOSAGE, 'medical.history.dosage.text', 'edit.medication.dosage.input'],
] as const;

function TypedMedication({ model }: { model: EditModel }) {
  return TYPED_FIELDS.map(([kind, placeholder, testId]) => (
    <FreeText
      key={kind}
      model={model}
      editItem={kind}
      placeholder={model.store.appStrings[placeholder]}
      testId={testId}
    />
  ));
}
