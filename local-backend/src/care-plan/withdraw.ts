import { type Chat, chats } from '../chats/chat';
import { sayLive } from '../chats/publish';
import type { Said } from '../chats/say';
import { WHO_CHOOSES } from '../clinician/lines';
import { words } from '../clinician/sendable';
import { refundVisit } from '../payments/visit-payment';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { isRuledOut } from '../prescribing/prescription-for';
import { entryListeners } from '../profile/health-records';
import { carePlans, type KeptCarePlan, PICK_UP, type Prescription } from './care-plans';
import { ASK_WHICH, addTasks } from './orders';

/** What the records rule out now is taken back, and its chat says so. */
function reviewPrescriptions(memberId: string): void {
  for (const plan of carePlans.current.filter((one) => one.memberId === memberId)) {
    const patient = patientOnRecord(plan.ownerId, memberId);
    const harmful = plan.prescriptions.filter(({ name, isReplaced }) => !isReplaced && isRuledOut(patient, name));
    if (!harmful.length) continue;
    const chat = chats.current.find(({ caseId }) => caseId === plan.caseId);
    const said = withdraw(plan, harmful, chat);
    if (chat) sayLive(chat, said);
  }
}

entryListeners.add(reviewPrescriptions);

/** Takes a prescription back whole: no pharmacy gets it, the plan names it no more, and the visit is paid back. */
export function withdraw(plan: KeptCarePlan, prescriptions: Prescription[], chat: Chat | undefined): Said[] {
  for (const prescription of prescriptions) prescription.isReplaced = true;
  const names = prescriptions.map(({ name }) => name);
  if (plan.prescriptions.every(({ isReplaced }) => isReplaced)) {
    plan.tasks = plan.tasks.filter(({ subject, isDone }) => isDone || subject !== PICK_UP);
  }
  addTasks(plan, [ASK_WHICH]);
  for (const note of plan.notes) {
    note.text = note.text
      .split('\n\n')
      .map((part) => (names.some((name) => part.includes(name)) ? [part.split('\n')[0], WHO_CHOOSES].join('\n') : part))
      .join('\n\n');
  }
  const refund = chat && refundVisit(chat);
  const text = `I’ve taken back the prescription for ${names.join(', ')}: it may not go with what I know now. Ask a pharmacist or a doctor today, before you take any more of it.`;
  return [words(text), ...(refund ? [words(refund)] : [])];
}
