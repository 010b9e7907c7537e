import type { Chat } from '../../chats/chat';
import { isAboutChild, type Line } from '../../chats/wording';
import { treatableIn } from '../../conditions/found-conditions';
import type { ConditionCode } from '../../interviews/conditions';
import { type PatientOnRecord, patientOnRecord } from '../../prescribing/patient-on-record';
import { careOf } from '../care-of';
import type { Sendable } from '../sendable';

/** Something that the clinician can answer once its button is pressed. */
export interface Topic {
  /** On its button, and above its answer in the care plan. */
  question: Line | string;
  /** Texts that stand below each other, or else what she sends. */
  answer: (asked: Asked) => string[] | Sendable;
  /** Whoever presses the button gets a referral to them. */
  refersTo?: string;
}

/** All that an answer rests on. */
export interface Asked {
  chat: Chat;
  /** What it most likely is. Nothing where that can’t be told from here, or was found long ago. */
  condition?: ConditionCode;
  patient: PatientOnRecord;
  isChild: boolean;
}

export function askedIn(chat: Chat): Asked {
  return {
    chat,
    condition: careOf(chat) === 'covid' ? 'covid_19' : treatableIn(chat),
    patient: patientOnRecord(chat.ownerId, chat.memberId),
    isChild: isAboutChild(chat),
  };
}
