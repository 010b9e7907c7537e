import { carePlanOfCase, carePlans, prescribedIn } from '../care-plan/care-plans';
import { withdraw } from '../care-plan/withdraw';
import { type Chat, chats } from '../chats/chat';
import { sayLive } from '../chats/publish';
import type { Said } from '../chats/say';
import { told } from '../chats/wording';
import { PLAN_ENDED, script } from '../clinician/lines';
import { words } from '../clinician/sendable';
import { refundVisit } from '../payments/visit-payment';
import { recordListeners } from '../profile/health-records';
import { medicationOf, runningPlansOf, stopPlan } from '../treatments/treatment-plans';
import { patientOnRecord } from './patient-on-record';
import { speaksAgainst } from './prescription-for';

type Case = Pick<Chat, 'caseId' | 'ownerId' | 'memberId'>;

/** What the patient takes because of this case: by its care plan, and by mail. */
export const taken = ({ caseId }: Pick<Case, 'caseId'>): string[] => [
  ...prescribedIn({ caseId }).map(({ name }) => name),
  ...runningPlansOf(caseId).map((kept) => medicationOf(kept).name),
];

/**
 * Takes back whole what may harm: no pharmacy gets it, the care plan names it no more, a plan by mail ends, and what was paid
 * for it goes back. Returns what the case's chat says about it.
 */
export function takeBack(patient: Case, mayHarm: (name: string) => boolean = () => true): Said[] {
  const { caseId } = patient;
  const prescribed = prescribedIn(patient).filter(({ name }) => mayHarm(name));
  const mailed = runningPlansOf(caseId).filter((kept) => mayHarm(medicationOf(kept).name));
  const said = mailed.flatMap((kept) => {
    const refund = stopPlan(kept);
    return [told(patient, PLAN_ENDED, { medicine: medicationOf(kept).name }), ...(refund ? [refund] : [])];
  });
  const plan = carePlanOfCase(caseId);
  if (plan && prescribed.length) {
    withdraw(plan, prescribed);
    const chat = chats.current.find((one) => one.caseId === caseId);
    const refund = chat && refundVisit(chat);
    const medicines = prescribed.map(({ name }) => name).join(', ');
    said.push(told(patient, script.takenBack, { medicines }), ...(refund ? [refund] : []));
  }
  return said.map((text) => words(text));
}

/** Each new entry and reading is held against all that its patient takes because of us, and the chats say what follows. */
recordListeners.add((memberId) => {
  const cases: Case[] = [...carePlans.current, ...chats.current].filter((one) => one.memberId === memberId);
  for (const patient of new Map(cases.map((one) => [one.caseId, one])).values()) {
    const onRecord = patientOnRecord(patient.ownerId, memberId);
    const said = takeBack(patient, (name) => speaksAgainst(onRecord, name));
    const chat = chats.current.find(({ caseId }) => caseId === patient.caseId);
    if (chat && said.length) sayLive(chat, said);
  }
});
