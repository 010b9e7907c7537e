import { findLastAppointment, isLost } from '#/scheduler-v2/src/appointments/appointment-rules';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { ChatType } from '#/wire/src/chat';
import { AgeGroup, type Member } from '#/wire/src/users';
import { type Appointment, AppointmentStatus } from '#/wire/src/visits';
import type { ChatRecord } from '../../store/chats/process-case';

/** Whether the past visits of a member are hidden from the parent who holds the phone. */
export function useHidesPastVisits(): (member: Member | undefined) => boolean {
  const protectsTeens = useLaunchdarklyBoolean('hide-past-visits-chats-peds', getEditionRules().hidesTeensRecords);
  return (member) => protectsTeens && member?.age_group === AgeGroup.Teen;
}

interface Visit extends Pick<ChatRecord, 'type' | 'zelkmdStatus' | 'unreadCount' | 'lastMessage'> {
  /** The store's chats come without them. */
  appointments?: Appointment[];
}

/**
 * A teenager's visit is their own once it is over, unless something in it waits for the parent: a question without an answer,
 * or words that nobody has read and that came after the end. They may take a medicine back. A visit itself ends with a note.
 */
export function isPrivate(visit: Visit): boolean {
  const { unreadCount = 0, lastMessage } = visit;
  const isWaiting = lastMessage?.type === 'question' || (unreadCount > 0 && lastMessage?.type === 'text');
  return isOver(visit) && !isWaiting;
}

/** An interview can be gone on with, also from its results to a clinician, and so can what waits for one. */
function isOver({ type, zelkmdStatus, appointments }: Visit): boolean {
  const last = findLastAppointment(appointments);
  if (zelkmdStatus === 'closed' || (last && isLost(last))) return true;
  if (zelkmdStatus === 'pending' || zelkmdStatus === 'in_progress') return false;
  return type === ChatType.Knowledge || last?.status === AppointmentStatus.Fulfilled;
}
