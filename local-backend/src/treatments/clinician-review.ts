import { type Chat, chats } from '../chats/chat';
import { send, speak } from '../clinician/doctor-service';
import { words } from '../clinician/sendable';
import { sendables } from '../clinician/sendables';
import { clock } from '../core/clock';
import { TREATMENT_CHOSEN } from '../interviews/treatment';
import { accountById } from '../people/accounts';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { prescriptionFor } from '../prescribing/prescription-for';
import { endPlan, followUnpaid, type KeptPlan, medicationOf, treatmentPlans } from './treatment-plans';

const READS_FOR = 20_000;

/** The clinician looks at what the member has chosen, and approves it where it is right for the patient. */
export function review(kept: KeptPlan): void {
  // An interview that is still going on asks for no second choice.
  chatOfPlan(kept)?.interview?.given.push(TREATMENT_CHOSEN);
  clock.after(READS_FOR, () => {
    if (kept.plan.status !== 'pending') return;
    const running = findRunning(kept);
    if (running) reject(kept, alreadyTaken(medicationOf(running).name));
    else (isRight(kept) ? approve : reject)(kept);
  });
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

const MAY_HARM = 'I’ve read your answers. This treatment may not be safe for you, so I can’t prescribe it from here.';

function isRight(kept: KeptPlan): boolean {
  const patient = chatOfPlan(kept)?.memberId ?? accountById(kept.ownerId)?.user.member_id ?? '';
  return prescriptionFor(patientOnRecord(kept.ownerId, patient), medicationOf(kept).name) !== undefined;
}

/** The member can now accept the plan, and is told so in the chat of its case. */
export function approve(kept: KeptPlan): void {
  if (kept.plan.status !== 'pending') return;
  kept.plan.status = 'approved';
  sendPlan(kept, 'treatment-plan');
}

followUnpaid((kept) => sendPlan(kept, 'treatment-plan-unpaid'));

function sendPlan(kept: KeptPlan, name: string): void {
  const chat = chatOfPlan(kept);
  const card = sendables.find((sendable) => sendable.name === name);
  if (chat && card) send(chat, card);
}

export function reject(kept: KeptPlan, reason = MAY_HARM): void {
  endPlan(kept, 'rejected');
  const chat = chatOfPlan(kept);
  if (chat) speak(chat, [words(reason)]);
}

function chatOfPlan({ ownerId, plan }: KeptPlan): Chat | undefined {
  return chats.current.find((chat) => chat.ownerId === ownerId && chat.caseId === plan.case_id);
}
