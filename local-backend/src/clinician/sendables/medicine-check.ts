/*
 * Asks the safety question that stands before a medicine, and carries on from its answer. A clear
 * answer leads to the medicine, a running plan or a general word; any other one first takes back
 * what was prescribed.
 */
import { told } from '../../chats/wording';
import { askedToRenew, patientIn } from '../../interviews/sitting';
import { hearMedicineAnswer, medicineQuestion } from '../../prescribing/medicine-check';
import { takeBack, taken } from '../../prescribing/take-back';
import { runningPlansOf } from '../../treatments/kept-plans';
import { PLAN_GOES_ON, script, WHO_CHOOSES } from '../lines';
import { keptIn, medicineIn } from '../medicine-in';
import { advice, ask, type Sendable, words } from '../sendable';

/**
 * Asked before any medicine is named or prescribed, and again once something was written that may speak against it or against
 * what was prescribed.
 */
export const medicineCheck: Sendable = {
  name: 'medicine-check',
  label: 'Question before a medicine',
  say(chat) {
    const patient = patientIn(chat);
    // A medicine that is both taken and up for renewal is named once.
    const takes = [...new Set([...taken(chat), ...askedToRenew(chat)])];
    const asked = patient ? [advice(medicineQuestion(patient, takes))] : [];
    return [...asked, ask({ subtype: 'yes-no', data: {} })];
  },
  hear(chat, { data }) {
    // Only an exact false is clear; a missing value counts as a yes.
    const isClear = data?.value === false;
    // The answer is handed on before anything below decides on a medicine.
    hearMedicineAnswer(chat, isClear);
    if (!isClear && taken(chat).length) return takeBack(chat);
    // Where something is kept already, no other medicine is suggested.
    const medicine = keptIn(chat) ? undefined : medicineIn(chat);
    if (medicine && medicine !== 'ask') return [advice(medicine.texts.join('\n\n'))];
    if (runningPlansOf(chat.caseId).length) return [words(PLAN_GOES_ON)];
    const medicines = taken(chat).join(', ');
    // A renewal gets no words from here.
    return chat.renewal ? [] : [advice(medicines ? told(chat, script.goOn, { medicines }) : WHO_CHOOSES)];
  },
};
