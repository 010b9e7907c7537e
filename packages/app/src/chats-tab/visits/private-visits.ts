import { findLastAppointment, isLost } from '#/scheduler-v2/src/appointments/appointment-rules';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { keepsOwnRecords } from '#/utils/src/members/keeps-own-records';
import { ChatType } from '#/wire/src/chat';
import type { Member } from '#/wire/src/users';
import { type Appointment, AppointmentStatus } from '#/wire/src/visits';
import type { ChatRecord } from '../../store/chats/process-case';

/** Whether the past visits of a member are hidden from the parent who holds the phone. */
export function useHidesPastVisits(): (member: Member | undefined) => boolean {
  const protectsTeens = useLaunchdarklyBoolean('hide-past-visits-chats-peds', getEditionRules().hidesTeensRecords);
  return (member) => protectsTeens && keepsOwnRecords(member);
}

interface Visit extends Pick<ChatRecord, 'type' | 'zelkmdStatus' | 'unreadCount' | 'lastMessage'> {
  /** The store's chats come without them. */
  appointments?: Appointment[];
}

/** In milliseconds. A warning is looked up again: the name of the medicine, for the pharmacist. */
const WORDS_STAY = 7 * 24 * 60 * 60 * 1000;
/** Asks how a visit was, which waits for nobody. */
const RATING = /^post_zelkmd/;

/**
 * A teenager's visit is their own once it is over, unless something in it waits for the parent: a question without an answer,
 * or words that came after the end, which are unread or new. They may take a medicine back. A visit itself ends with a note.
 * What was asked before any visit is theirs once nobody has gone on with it for as long.
 */
export function isPrivate(visit: Visit, now: number): boolean {
  const { unreadCount = 0, lastMessage } = visit;
  const isOld = now - (lastMessage?.timestamp ?? 0) >= WORDS_STAY;
  if (isInterview(visit)) return !!lastMessage && isOld;
  const isWaiting = lastMessage?.type === 'question' || (lastMessage?.type === 'text' && (unreadCount > 0 || !isOld));
  return isOver(visit) && !(isWaiting && !RATING.test(lastMessage?.source ?? ''));
}

/** It can be gone on with, also from its results to a clinician. */
function isInterview({ type, zelkmdStatus = 'none', appointments }: Visit): boolean {
  return type !== ChatType.Knowledge && zelkmdStatus === 'none' && !findLastAppointment(appointments);
}

/** What waits for a clinician can be gone on with. */
function isOver({ type, zelkmdStatus, appointments }: Visit): boolean {
  const last = findLastAppointment(appointments);
  if (zelkmdStatus === 'closed' || (last && isLost(last))) return true;
  if (zelkmdStatus === 'pending' || zelkmdStatus === 'in_progress') return false;
  return type === ChatType.Knowledge || last?.status === AppointmentStatus.Fulfilled;
}
