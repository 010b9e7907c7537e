import { carePlanOfCase, carePlans, prescribedIn } from '../care-plan/care-plans';
import { withdraw } from '../care-plan/withdraw';
import { type Chat, chats } from '../chats/chat';
import { sayLive } from '../chats/publish';
import type { Said } from '../chats/say';
import { told } from '../chats/wording';
import { PLAN_ENDED, script } from '../clinician/lines';
import { words } from '../clinician/sendable';
import { clock } from '../core/clock';
import { owesForVisit, refundVisit } from '../payments/visit-payment';
import { medicationOf, patientOf, runningPlansOf, treatmentPlans } from '../treatments/kept-plans';
import { stopPlan } from '../treatments/parcels';
import { patientOnRecord } from './patient-on-record';
import { isFinished, speaksAgainst } from './prescription-for';

type Case = Pick<Chat, 'caseId' | 'ownerId' | 'memberId'>;

/** What the patient takes because of this case: by its care plan, and by mail. */
export const taken = ({ caseId }: Pick<Case, 'caseId'>): string[] => [
  ...takenFrom(caseId).map(({ name }) => name),
  ...runningPlansOf(caseId).map((kept) => medicationOf(kept).name),
];

const takenFrom = (caseId: string) => prescribedIn({ caseId }).filter((one) => !isFinished(one));

/** Something was written since, and what the patient takes waits for the next No. */
export const isInDoubt = (chat: Chat): boolean => chat.isDoubted === true && taken(chat).length > 0;

/**
 * Takes back whole what may harm: no pharmacy gets it, the care plan names it no more, a plan by mail ends, and what was paid
 * for it goes back. Returns what the case's chat says about it, with the reason where `mayHarm` names one.
 */
export function takeBack(patient: Case, mayHarm: MayHarm = () => true): Said[] {
  const { caseId } = patient;
  const prescribed = takenFrom(caseId).filter(({ name, kilograms }) => mayHarm(name, kilograms));
  const mailed = runningPlansOf(caseId).filter((kept) => mayHarm(medicationOf(kept).name));
  const said = mailed.flatMap((kept) => {
    const { name: medicine } = medicationOf(kept);
    const refund = stopPlan(kept);
    const reason = reasonFor(mayHarm(medicine));
    return [told(patient, PLAN_ENDED, { medicine, reason }), ...(refund ? [refund] : [])];
  });
  const plan = carePlanOfCase(caseId);
  if (plan && prescribed.length) {
    withdraw(plan, prescribed);
    const chat = chats.current.find((one) => one.caseId === caseId);
    const refund = chat && refundVisit(chat);
    const medicines = prescribed.map(({ name }) => name).join(', ');
    const [harm] = prescribed.map(({ name, kilograms }) => mayHarm(name, kilograms));
    const reason = reasonFor(harm);
    said.push(told(patient, script.takenBack, { medicines, reason }), ...(refund ? [refund] : []));
  }
  return said.map((text) => words(text));
}

type MayHarm = (name: string, dosedFor?: number) => string | boolean | undefined;

const reasonFor = (harm: ReturnType<MayHarm>) => (typeof harm === 'string' ? harm : 'what I know now');

/** Each new entry and reading is held against all that its patient takes because of us, and the chats say what follows. */
export function holdAgainstRecords(memberId: string): void {
  const mailed = treatmentPlans.current.map(patientOf);
  const cases: Case[] = [...carePlans.current, ...chats.current, ...mailed].filter((one) => one.memberId === memberId);
  for (const patient of new Map(cases.map((one) => [one.caseId, one])).values()) {
    const onRecord = patientOnRecord(patient.ownerId, memberId);
    const said = takeBack(patient, (...medicine) => speaksAgainst(onRecord, ...medicine));
    const chat = chats.current.find(({ caseId }) => caseId === patient.caseId);
    if (chat && said.length) sayLive(chat, said);
  }
}

/** A visit that costs nothing because a medicine is ruled out brings none, as after a Yes, whatever the records say by now. */
export function keepFreeVisitsFree(memberId: string): void {
  for (const chat of chats.current) {
    const { clinicianVisit, talk } = chat;
    const isLetIn = clinicianVisit?.phase === 'waiting_room' || clinicianVisit?.phase === 'with_clinician';
    // Whoever is in danger is let in without a payment, too.
    if (chat.memberId !== memberId || !isLetIn || talk?.hasToBegin || !owesForVisit(chat)) continue;
    chat.lastMedicineAnswer = { isClear: false, at: clock.now() };
  }
}
