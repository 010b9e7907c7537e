import { type Chat, isConversation } from '../chats/chat';
import { findOpen, instead } from '../clinician/reply';
import { put, words } from '../clinician/sendable';
import { sendables } from '../clinician/sendables';
import { dangerQuestion } from '../clinician/sendables/danger-question';
import { medicineCheck } from '../clinician/sendables/medicine-check';
import { send, speak } from '../clinician/speak';
import { clock } from '../core/clock';
import { TREATMENT_CHOSEN } from '../interviews/treatment';
import { hearMedicineAnswer } from '../prescribing/medicine-check';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { speaksAgainst } from '../prescribing/prescription-for';
import { takeBack } from '../prescribing/take-back';
import { MEDICINE_CHECK } from '../questionnaires/medicine-check-step';
import { questionnaireOf, type Run } from '../questionnaires/run';
import {
  chatOfPlan,
  endPlan,
  type KeptPlan,
  medicationOf,
  patientOf,
  runningPlansOf,
  treatmentPlans,
} from './kept-plans';
import { goOn, type Obstacle } from './parcels';
import { decidePlan } from './treatment-plans';

const READS_FOR = 20_000;

/** The clinician looks at what the member has chosen, and approves it where it is right for the patient. */
export function review(kept: KeptPlan): void {
  // An interview that is still going on asks for no second choice.
  chatOfPlan(kept)?.interview?.given.push(TREATMENT_CHOSEN);
  clock.after(READS_FOR, () => decide(kept));
}

/** The member can then accept the plan, and is told so in the chat of its case. */
export function decide(kept: KeptPlan): void {
  if (kept.plan.status !== 'pending') return;
  const running = findRunning(kept);
  const chat = chatOfPlan(kept);
  const isRight = !running && decidePlan(kept);
  if (running) reject(kept, alreadyTaken(medicationOf(running).name));
  else if (!isRight || !chat) reject(kept);
  else if (isRight === true) sendPlan(kept, 'treatment-plan');
  else ask(chat);
}

/** The member's other plan for the same, unless it ends with its period. Nobody gets, or pays for, two at a time. */
function findRunning({ ownerId, plan }: KeptPlan): KeptPlan | undefined {
  return treatmentPlans.current.find(
    (other) =>
      other.ownerId === ownerId &&
      other.plan.treatment_type === plan.treatment_type &&
      other.plan.status === 'active' &&
      !other.subscription?.endsWithPeriod,
  );
}

const alreadyTaken = (medication: string) =>
  `You already get ${medication} by mail, so I haven’t approved a second order. If you would like to change, cancel the plan that you have first.`;

const MAY_HARM =
  'I’ve read your answers. This treatment may not be safe for you, so I can’t prescribe it from here. Your regular doctor’s office can tell what helps instead.';

export function reject(kept: KeptPlan, reason = MAY_HARM): void {
  endPlan(kept, 'rejected');
  const chat = chatOfPlan(kept);
  if (chat) speak(chat, [words(reason)]);
}

/** Her answer to the question before a medicine is read, too. Then everything goes on that has waited for it. */
export function goOnWithOrders({ caseId }: Chat): void {
  for (const kept of runningPlansOf(caseId)) {
    clock.after(READS_FOR, () => (kept.plan.status === 'pending' ? decide(kept) : goOn(kept)));
  }
}

/** The page that turns somebody down is the end of an assessment, and is never answered. A Yes lasts, also where they go back. */
export function hearAssessment(chat: Chat, { type, path, answers, responseId }: Run): void {
  const last = questionnaireOf(type).steps.find(({ id }) => id === path.at(-1));
  if (last?.data?.subtype === 'rejection') {
    hearMedicineAnswer(chat, false);
    speak(chat, takeBack(chat));
  } else if (responseId && answers[MEDICINE_CHECK] === false) hearMedicineAnswer(chat, true);
}

/** Says in the order’s chat why it doesn’t go out, and asks or takes back what follows. */
export function tellOfObstacle(kept: KeptPlan, obstacle: Obstacle): void {
  const chat = chatOfPlan(kept);
  if (obstacle === 'unpaid') sendPlan(kept, 'treatment-plan-unpaid');
  if (chat && (obstacle === 'in_doubt' || obstacle === 'due_soon')) ask(chat, obstacle === 'due_soon');
  if (obstacle !== 'harmful') return;
  const patient = patientOnRecord(kept.ownerId, kept.memberId);
  const isIts = (name: string) => name === medicationOf(kept).name;
  const said = takeBack(patientOf(kept), (name) => isIts(name) && (speaksAgainst(patient, name) ?? true));
  if (chat) speak(chat, said);
}

/**
 * What an order waits for is asked once, and once more where that `reminds` of it. An interviewer asks it by himself, a
 * question about a danger comes first, and nobody is asked who is in one.
 */
function ask(chat: Chat, reminds = false): void {
  const question = chat.talk?.danger ? dangerQuestion : medicineCheck;
  if (!isConversation(chat) || chat.talk?.danger === 'yes' || (!reminds && findOpen(chat, question))) return;
  speak(chat, instead(chat, put(question, chat)));
}

function sendPlan(kept: KeptPlan, name: string): void {
  const chat = chatOfPlan(kept);
  const card = sendables.find((sendable) => sendable.name === name);
  if (chat && card) send(chat, card);
}
