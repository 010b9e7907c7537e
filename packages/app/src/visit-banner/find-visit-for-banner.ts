import { getPreVisitCheckStatusFromAppointment, hasTypeCode } from '#/scheduler-v2/src/appointments/appointment-rules';
import { parseDate } from '#/utils/src/dates/parse-date';
import { getVisitTime } from '#/utils/src/visits/visit-time';
import { type Appointment, AppointmentStatus, AppointmentTypeCode, PreVisitCheckStatusSF } from '#/wire/src/visits';
import type { VisitChat } from '../chats-tab/visit-chat';

export const CARE_TEAM = 'care_team';

export interface VisitForBanner {
  chat: VisitChat;
  /** "failed": the member has to act before the visit. */
  state: 'in-progress' | 'joinable' | 'failed';
  /** The appointment that the banner is about. */
  appointment: Appointment | undefined;
}

/** A visit with a clinician comes first, then one that can be joined, then one whose check has failed. */
export function findVisitForBanner(chats: VisitChat[], now: number): VisitForBanner | undefined {
  const visits = chats.filter(({ type }) => type !== CARE_TEAM);
  const running = visits.find(isRunning);
  const found: VisitForBanner | undefined = running?._id
    ? { chat: running, state: 'in-progress', appointment: running.appointments[0] }
    : (findNext(visits, now) ?? findUnbooked(visits));
  return found?.chat._id ? found : undefined;
}

function isRunning({ zelkmdStatus, appointments }: VisitChat): boolean {
  return zelkmdStatus === 'in_progress' && appointments.some(({ status }) => status === AppointmentStatus.Fulfilled);
}

/** Whoever began to talk to a clinician without an appointment is in a visit, too. */
function findUnbooked(visits: VisitChat[]): VisitForBanner | undefined {
  const chat = visits.find(({ zelkmdStatus }) => zelkmdStatus === 'in_progress');
  return chat && { chat, state: 'in-progress', appointment: undefined };
}

function findNext(visits: VisitChat[], now: number): VisitForBanner | undefined {
  const startOf = ({ appointment }: VisitForBanner) => parseDate(appointment?.start)?.getTime() ?? now;
  const isJoinable = ({ state }: VisitForBanner) => state === 'joinable';
  return visits
    .flatMap((chat) => findWaiting(chat, now) ?? [])
    .sort((one, other) => startOf(one) - startOf(other))
    .sort((one, other) => Number(isJoinable(other)) - Number(isJoinable(one)))[0];
}

/** Within one chat, a failed check outranks a visit that is about to start. */
function findWaiting(chat: VisitChat, now: number): VisitForBanner | undefined {
  const startOf = ({ start }: Appointment) => parseDate(start)?.getTime() ?? now;
  const earliestFirst = [...chat.appointments].sort((one, other) => startOf(one) - startOf(other));
  const failed = earliestFirst.find((appointment) => hasFailedCheck(appointment, now));
  if (failed) return { chat, state: 'failed', appointment: failed };
  const joinable = earliestFirst.find((appointment) => isJoinable(appointment, now));
  return joinable && { chat, state: 'joinable', appointment: joinable };
}

/** As long as the visit can still take place: in the queue, and for whoever has checked in, also after its time. */
function hasFailedCheck(appointment: Appointment, now: number): boolean {
  const { status, start } = appointment;
  const isLate =
    !hasTypeCode(appointment, AppointmentTypeCode.Walkin) && getVisitTime(parseDate(start), now) === 'passed';
  const isAhead = status === AppointmentStatus.CheckedIn || (status === AppointmentStatus.Booked && !isLate);
  return isAhead && getPreVisitCheckStatusFromAppointment(appointment) === PreVisitCheckStatusSF.Failed;
}

/** Whoever waits in the queue is called from the chat. */
function isJoinable(appointment: Appointment, now: number): boolean {
  const { Completed } = PreVisitCheckStatusSF;
  const codes = appointment.appointmentType?.coding?.flatMap(({ code }) => code ?? []) ?? [];
  return (
    appointment.status === AppointmentStatus.Booked &&
    codes.every((code) => code === AppointmentTypeCode.Routine) &&
    // Where nothing is noted, nothing is in the way.
    (getPreVisitCheckStatusFromAppointment(appointment) ?? Completed) === Completed &&
    getVisitTime(parseDate(appointment.start), now) === 'now'
  );
}
