import { planRenewed } from '../care-plan/renewals';
import type { Chat } from '../chats/chat';
import { told } from '../chats/wording';
import { decideOn } from '../prescribing/decide-on';
import { hearMedicineAnswer, medicineAnswer } from '../prescribing/medicine-check';
import { pharmacyOf } from '../prescribing/own-pharmacies';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { MEDICINE_CHECK } from '../questionnaires/medicine-check-step';
import { needsCare } from '../questionnaires/mood-results';
import type { Run } from '../questionnaires/run';
import { HELP } from '../safety/dangers';
import { join } from './doctor-service';
import { anotherMedicine, script } from './lines';
import { advice, words } from './sendable';
import { pharmacyRequest } from './sendables/pharmacy-request';
import { send, speak } from './speak';

/** The member has told how they are. Whoever isn't well, or for whom the medicine may be wrong, is seen before a refill. */
export function decideRefill(chat: Chat, name: string, { answers }: Run): void {
  chat.refillDue = undefined;
  hearMedicineAnswer(chat, answers[MEDICINE_CHECK] === false);
  const patient = patientOnRecord(chat.ownerId, chat.memberId);
  const dose = needsCare(answers) ? undefined : decideOn(patient, name, medicineAnswer(chat));
  if (dose && dose !== 'ask') {
    const pharmacy = pharmacyOf(chat.ownerId);
    speak(chat, planRenewed(chat, [{ name, dose }], pharmacy));
    if (!pharmacy) send(chat, pharmacyRequest);
    return;
  }
  const isAtRisk = medicineAnswer(chat) === 'risky';
  join(chat);
  const isInDanger = answers.harm !== 'never';
  speak(chat, [
    words(isAtRisk ? anotherMedicine(name) : told(chat, script.otherPrescriber, { medications: name })),
    ...(isInDanger ? [advice(HELP)] : []),
  ]);
}
