import type { RenewablePrescription } from '#/wire/src/prescriptions';
import { type Chat, chats } from '../chats/chat';
import { clock } from '../core/clock';
import { MAY_BE_PREGNANT } from '../interviews/interviewer';
import {
  AT_RISK,
  goesOnAsBefore,
  HARMS_CHILD,
  LACKS_RECORDS,
  NAMED,
  PRESCRIBED_HERE,
  PRESCRIBED_LATELY,
  RENEWED_ELSEWHERE,
  renewedIn,
  TALKS_FIRST,
} from '../interviews/renewal';
import type { Fact } from '../interviews/script';
import type { PatientOnRecord } from '../prescribing/patient-on-record';
import { patientOnRecord } from '../prescribing/patient-on-record';
import { type Dose, isHarmfulInPregnancy, refillFor } from '../prescribing/prescription-for';
import { mailedTo } from '../treatments/kept-plans';
import { carePlans, type Prescription } from './care-plans';

type Patient = Pick<Chat, 'ownerId' | 'memberId'>;

interface AskedRenewal {
  id: string;
  name: string;
  /** What the records allow to prescribe. */
  dose?: Dose;
  /** The patient takes it as before, so that nobody has to talk about it first. */
  goesOn: boolean;
  harmsChild: boolean;
}

export function askedRenewals(chat: Patient, facts: ReadonlySet<Fact>): AskedRenewal[] {
  const patient = asToldIn(facts, patientOnRecord(chat.ownerId, chat.memberId));
  return renewedIn(facts).map(({ _id: id, rx_name: name }) => ({
    id,
    name,
    dose: refillFor(patient, name),
    goesOn: goesOnAsBefore(facts, id),
    harmsChild: isHarmfulInPregnancy(patient, name),
  }));
}

/** A patient who is still to be asked about it counts as not pregnant until then. */
function asToldIn(facts: ReadonlySet<Fact>, patient: PatientOnRecord): PatientOnRecord {
  const isAsked = facts.has('pregnant') || facts.has(MAY_BE_PREGNANT);
  return isAsked ? { ...patient, isPregnant: patient.isPregnant || facts.has('pregnant:yes') } : patient;
}

/** What the interviewer has to know of the records, by what was told so far. */
export function factsOnRecords(chat: Patient, told: ReadonlySet<Fact>): Fact[] {
  const prescribed = carePlans.current
    .filter(({ memberId }) => memberId === chat.memberId)
    .flatMap(({ prescriptions }) => prescriptions.filter(({ isReplaced }) => !isReplaced));
  const renewed = renewedIn(told);
  const former = prescribed.filter(({ name }) => renewed.some(({ rx_name }) => rx_name === name));
  const known = former.length ? [PRESCRIBED_HERE] : [];
  const mailed = mailedTo(chat.memberId).filter((name) => renewed.some(({ rx_name }) => rx_name === name));
  const lately = [
    ...underReview(chat, renewed),
    ...mailed.map((name) => `You already get ${name} by mail.`),
    ...former.filter(({ at }) => at > clock.now() - LATELY).map(describe),
  ];
  const asked = askedRenewals(chat, new Set([...told, ...known]));
  const harmful = asked.filter(({ harmsChild }) => harmsChild).map(({ name }) => name);
  // Whoever has answered the question before a medicine with a Yes was promised a talk.
  const refused = told.has(AT_RISK) ? [] : asked.filter(({ dose, harmsChild }) => !dose && !harmsChild);
  const elsewhere = refused.map(({ name }) => name);
  const toTalkOver = asked.filter(({ dose, goesOn }) => !dose || !goesOn).map(({ id }) => `${TALKS_FIRST}:${id}`);
  const isUnknownPatient = told.has(LACKS_RECORDS) || told.has('child');
  const talksFirst = asked.length ? toTalkOver.length === asked.length : isUnknownPatient;
  return [
    ...known,
    ...toTalkOver,
    ...(talksFirst ? [TALKS_FIRST] : []),
    ...(elsewhere.length ? [`${RENEWED_ELSEWHERE}:${elsewhere.join(', ')}`] : []),
    ...(elsewhere.length && elsewhere.length === asked.length ? [RENEWED_ELSEWHERE] : []),
    ...(harmful.length ? [HARMS_CHILD, `${HARMS_CHILD}:${harmful.join(', ')}`] : []),
    ...(lately.length ? [PRESCRIBED_LATELY, `${PRESCRIBED_LATELY}:${lately.join('\n')}`] : []),
  ];
}

/** What the patient has asked for in another chat, where no clinician has decided it yet. */
function underReview(chat: Patient, renewed: RenewablePrescription[]): string[] {
  const requests = chats.current.filter(
    (other) => other !== chat && other.memberId === chat.memberId && other.renewal === 'in_review',
  );
  const ids = requests.flatMap(({ messages }) =>
    messages.flatMap(({ data }): string[] => Object(data?.value).prescription_ids ?? []),
  );
  return renewed
    .filter(({ _id }) => _id !== NAMED && ids.includes(_id))
    .map(({ rx_name }) => `A clinician is already reviewing your request for ${rx_name}.`);
}

/** Nothing lasts for a shorter time than this. */
const LATELY = 14 * 24 * 60 * 60 * 1000;

function describe({ name, quantity, at }: Prescription): string {
  const isToday = new Date(at).toDateString() === new Date(clock.now()).toDateString();
  return `${name} was prescribed ${isToday ? 'today' : 'less than two weeks ago'}: ${quantity}.`;
}
