import { patientIn } from '../interviews/sitting';
import { medicineQuestion } from '../prescribing/medicine-check';
import { taken } from '../prescribing/take-back';
import { type Step, yesNo } from './questionnaire';

/** The id of the question before a medicine. */
export const MEDICINE_CHECK = 'medicine_check';

export const medicineCheckStep: Step = yesNo(MEDICINE_CHECK, '', {
  contentFor(chat) {
    const patient = patientIn(chat);
    return patient && medicineQuestion(patient, [...taken(chat), ...(chat.refillDue ? [chat.refillDue] : [])]);
  },
});
