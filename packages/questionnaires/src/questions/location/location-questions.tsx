import { fieldsOf } from '#/utils/src/fields-of';
import type { AddressAnswer, PharmacyAnswer } from '#/wire/src/questionnaires';
import { QuestionFrame, SubmitButton } from '../question-frame';
import type { QuestionProps } from '../question-props';
import { EMPTY_ADDRESS, EMPTY_PHARMACY, formToPharmacy, isComplete, pharmacyToForm } from './address';
import { LocationTextEntry } from './location-text-entry';

export function AddressQuestion(props: QuestionProps & { onValueChanged: (address: AddressAnswer) => void }) {
  const address: AddressAnswer = { ...EMPTY_ADDRESS, ...fieldsOf(props.selectedAnswers[0]?.content) };
  const disabled = props.isLoading || !isComplete(address);
  return (
    <QuestionFrame {...props} footer={<SubmitButton disabled={disabled} onPress={props.onAnswerSubmit} />}>
      <LocationTextEntry type="address" location={address} onValueChanged={props.onValueChanged} />
    </QuestionFrame>
  );
}

export function PharmacyQuestion(props: QuestionProps & { onValueChanged: (pharmacy: PharmacyAnswer) => void }) {
  const pharmacy: PharmacyAnswer = { ...EMPTY_PHARMACY, ...fieldsOf(props.selectedAnswers[0]?.content) };
  const disabled = props.isLoading || !pharmacy.name || !isComplete(pharmacy.address);
  return (
    <QuestionFrame {...props} footer={<SubmitButton disabled={disabled} onPress={props.onAnswerSubmit} />}>
      <LocationTextEntry
        type="pharmacy"
        location={pharmacyToForm(pharmacy)}
        onValueChanged={(form) => props.onValueChanged(formToPharmacy(form))}
      />
    </QuestionFrame>
  );
}
