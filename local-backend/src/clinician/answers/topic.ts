import type { Chat } from '../../chats/chat';
import type { ConditionProfile } from '../../conditions/condition-profile';
import { mostLikelyIn } from '../../conditions/found-conditions';
import { profiles } from '../../conditions/profiles';
import type { ConditionCode } from '../../interviews/conditions';
import { accountById } from '../../people/accounts';
import { type PatientOnRecord, patientOnRecord } from '../../prescribing/patient-on-record';
import { isAboutChild } from '../about-child';
import type { Sendable } from '../sendable';

/** Something that the clinician can answer. What members type finds a topic, and changes nothing of its answer. */
export interface Topic {
  /** On its button, and above its answer when it was found by typed words. */
  question: string | { adult: string; child: string };
  /** Further words that find it, in English and Spanish. */
  words: string;
  /** Texts that stand below each other, or else what she sends. */
  answer: (asked: Asked) => string[] | Sendable;
}

/** All that an answer rests on. */
export interface Asked {
  chat: Chat;
  /** What it most likely is. Nothing where that can’t be told from here. */
  condition?: ConditionCode;
  patient: PatientOnRecord;
  /** The first name, where the patient is one. */
  child?: string;
}

export function askedIn(chat: Chat): Asked {
  const patient = patientOnRecord(chat.ownerId, chat.memberId);
  const child = isAboutChild(chat) ? nameOf(chat) : undefined;
  // The question before a medicine names pregnancy, too.
  const isPregnant = chat.talk?.medicineCheck === 'clear' ? false : patient.isPregnant;
  return { chat, condition: mostLikelyIn(chat), patient: { ...patient, isPregnant }, child };
}

export function questionOf({ question }: Topic, chat: Chat): string {
  if (typeof question === 'string') return question;
  return isAboutChild(chat) ? question.child.replace('{{name}}', nameOf(chat)) : question.adult;
}

function nameOf({ ownerId, memberId }: Chat): string {
  return accountById(ownerId)?.members.find(({ id }) => id === memberId)?.first_name ?? '';
}

export const CANT_TELL = 'I can’t tell from here what it is.';

export const IN_PERSON = 'A walk-in clinic can look at it today, or your regular doctor’s office.';

export const SEEN_TODAY =
  'That has to be looked at in person today. Please go to an emergency room, and don’t wait until this visit is over.';

export const profileOf = (code: ConditionCode): ConditionProfile => profiles[code];
