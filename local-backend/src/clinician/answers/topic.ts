import type { Chat } from '../../chats/chat';
import type { ConditionProfile } from '../../conditions/condition-profile';
import { profiles } from '../../conditions/profiles';
import { type ConditionCode, conditionNames } from '../../interviews/conditions';
import type { PatientOnRecord } from '../../prescribing/patient-on-record';

/** A question, and all that the clinician knows when she answers it. */
export interface Asked {
  chat: Chat;
  /** What she has named, or else what the results name first. */
  condition?: ConditionCode;
  patient: PatientOnRecord;
  /** The first name, where the patient is one. */
  child?: string;
}

/** Something that members ask about. The first that a question matches counts. */
export interface Topic {
  /** Matches plain letters: small, and without accents. */
  about: RegExp;
  /** Several texts stand below each other. */
  answer: string | ((asked: Asked) => string[]);
}

export const IN_PERSON =
  'It takes an examination to tell. A walk-in clinic can do that today, or your regular doctor within days.';

export const WRITE_AGAIN = 'If it isn’t better in three days, or gets worse, write to us again.';

export const profileOf = (code: ConditionCode): ConditionProfile => profiles[code];

export const fits = (code: ConditionCode) => `From what I’ve read, “${conditionNames[code]}” fits best.`;

/** What an answer rests on, unless she has said it already. */
export function because({ chat, condition }: Asked): string[] {
  const isSaid = condition && chat.messages.some(({ data }) => String(data?.text).includes(fits(condition)));
  return condition && !isSaid ? [fits(condition)] : [];
}
