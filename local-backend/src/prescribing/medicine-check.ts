import { type Chat, chats } from '../chats/chat';
import { fill, type Line } from '../chats/wording';
import { STAYS_TRUE_FOR } from '../conditions/found-conditions';
import { clock } from '../core/clock';
import { mayBePregnant } from '../people/members';
import { entriesOnRecord } from './patient-on-record';

interface Patient {
  id: string;
  firstName: string;
  isChild: boolean;
  gender?: string;
  months?: number;
}

const QUESTION = {
  adult: 'Before you get a medicine: does any of this apply to you?',
  child: 'Before {{name}} gets a medicine: does any of this apply?',
} satisfies Line;

const KNOWN = {
  adult: 'Before you get a medicine: I know already of these.',
  child: 'Before {{name}} gets a medicine: I know already of these.',
} satisfies Line;

const RISKS = [
  'An allergy to a medicine, a bad reaction to one, or a doctor’s advice against it',
  'A disease of the heart, kidneys, liver or stomach',
  'Other medicines than vitamins, also without a prescription, and what was taken already',
];

/**
 * The one question before a medicine, whichever way it comes. What the records know isn't asked again, nor what somebody
 * `takes` already and now asks for more of.
 */
export function medicineQuestion(patient: Patient, takes: string[] = []): string {
  const { allergies, others } = entriesOnRecord(patient.id);
  const known = [
    ...[...allergies, ...others].filter((entry) => !takes.includes(entry)),
    ...takes.map((name) => `${name}, and what it is for`),
  ];
  const risks = [
    'The medicine is for somebody else',
    ...(mayBePregnant(patient) ? ['A pregnancy, also a possible one, or breastfeeding'] : []),
    ...RISKS,
  ];
  const first = (known.length ? KNOWN : QUESTION)[patient.isChild ? 'child' : 'adult'];
  return [
    fill(first, { name: patient.firstName }),
    ...(known.length ? [...list(known), '', 'Does anything **else** apply?'] : []),
    ...list(risks),
    '',
    'If you aren’t sure, choose Yes.',
  ].join('\n');
}

const list = (entries: string[]) => entries.map((entry) => `- ${entry}`);

/**
 * Only a No clears the way, until something is written that may speak against it. A Yes lasts for the visit, whatever follows.
 * Neither tells much after some days.
 */
export type MedicineAnswer = 'clear' | 'risky' | undefined;

export function medicineAnswer({ lastMedicineAnswer: last }: Pick<Chat, 'lastMedicineAnswer'>): MedicineAnswer {
  if (!last || clock.now() > last.at + STAYS_TRUE_FOR) return undefined;
  return last.isClear ? 'clear' : 'risky';
}

/** A Yes puts in doubt what the patient takes because of other chats, too. */
export function hearMedicineAnswer(chat: Chat, isClear: boolean): void {
  if (medicineAnswer(chat) !== 'risky') chat.lastMedicineAnswer = { isClear, at: clock.now() };
  for (const other of isClear ? [] : chats.current) if (other.memberId === chat.memberId) hearDoubt(other);
  chat.isDoubted = undefined;
  for (const hear of answerListeners) hear(chat);
}

/** A No leaves out what the records know. Once that is gone, it has to be asked about, too. */
export function askAnew(memberId: string): void {
  for (const chat of chats.current) {
    if (chat.memberId === memberId && chat.lastMedicineAnswer?.isClear) chat.lastMedicineAnswer = undefined;
  }
}

/** Hear of each chat in which the question was answered. */
export const answerListeners = new Set<(chat: Chat) => void>();

/** Something was written, and nobody has read it: what is taken because of us is in doubt until the question is answered. */
export function hearDoubt(chat: Chat): void {
  chat.isDoubted = true;
  if (chat.lastMedicineAnswer?.isClear) chat.lastMedicineAnswer = undefined;
}
