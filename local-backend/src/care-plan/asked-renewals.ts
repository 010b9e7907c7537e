import type { Chat } from '../chats/chat';
import { MAY_BE_PREGNANT } from '../interviews/interviewer';
import { isOnRecord, LACKS_RECORDS, PRESCRIBED_HERE, renewedIn, TALKS_FIRST } from '../interviews/renewal';
import type { Fact } from '../interviews/script';
import type { PatientOnRecord } from '../prescribing/patient-on-record';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { type Dose, refillFor } from '../prescribing/prescription-for';
import { carePlans } from './care-plans';

type Patient = Pick<Chat, 'ownerId' | 'memberId'>;

interface AskedRenewal {
  id: string;
  name: string;
  /** Where the records alone allow to renew it. */
  dose?: Dose;
}

export function askedRenewals(chat: Patient, facts: ReadonlySet<Fact>): AskedRenewal[] {
  const patient = asToldIn(facts, patientOnRecord(chat.ownerId, chat.memberId));
  return renewedIn(facts).map(({ _id: id, rx_name: name }) => ({
    id,
    name,
    dose: isOnRecord(facts, id) ? refillFor(patient, name) : undefined,
  }));
}

/** Whoever is still to be asked about it counts as not pregnant until then. */
export function asToldIn(facts: ReadonlySet<Fact>, patient: PatientOnRecord): PatientOnRecord {
  const isAsked = facts.has('pregnant') || facts.has(MAY_BE_PREGNANT);
  return isAsked ? { ...patient, isPregnant: facts.has('pregnant:yes') } : patient;
}

/** What the interviewer has to know of the records, by what was told so far. */
export function factsOnRecords(chat: Patient, told: ReadonlySet<Fact>): Fact[] {
  const prescribed = carePlans.current
    .filter(({ memberId }) => memberId === chat.memberId)
    .flatMap(({ prescriptions }) => prescriptions.filter(({ isReplaced }) => !isReplaced));
  const isKnown = renewedIn(told).some(({ rx_name }) => prescribed.some(({ name }) => name === rx_name));
  const known = isKnown ? [PRESCRIBED_HERE] : [];
  const asked = askedRenewals(chat, new Set([...told, ...known]));
  const toTalkOver = asked.filter(({ dose }) => !dose).map(({ id }) => `${TALKS_FIRST}:${id}`);
  const isUnknownPatient = told.has(LACKS_RECORDS) || told.has('child');
  const talksFirst = asked.length ? toTalkOver.length === asked.length : isUnknownPatient;
  return [...known, ...toTalkOver, ...(talksFirst ? [TALKS_FIRST] : [])];
}
