import { findLastAppointment, getAppointmentStartDate } from '#/scheduler-v2/src/appointments/appointment-rules';
import { AppointmentStatus, PreVisitCheckStatusSF } from '#/wire/src/visits';
import type { VisitChat } from '../visit-chat';
import {
  type ChatStatus,
  contactStatus,
  getPreVisitPrepStatus,
  mapCaseToStatus,
  type StatusSettings,
  StatusTypes,
  startOf,
} from './chat-status';
import { isPrivate } from './private-visits';

export interface ChatWithStatus extends VisitChat {
  status?: ChatStatus;
}

export interface SplitCases {
  /** The earliest visit first. */
  futureAppointments: ChatWithStatus[];
  /** The newest message first. */
  pastOrNoAppointments: ChatWithStatus[];
  anyChatsFiltered: boolean;
}

interface SplitSettings extends StatusSettings {
  /** But for one that was missed lately, and those that aren't private. */
  hidePastVisits: boolean;
}

/** Stage of a case that stopped before its visit was booked. */
const VISIT_INTAKE_SCHEDULER = 'visit_intake_scheduler';

/** Gives each chat its status, and sorts them into the upcoming and the previous ones. */
export function splitCasesByAppointmentStatus(chats: VisitChat[], settings: SplitSettings): SplitCases {
  const { now, hidePastVisits } = settings;
  const listed = chats
    .map((chat): ChatWithStatus => ({ ...chat, status: mapCaseToStatus(chat, settings) }))
    .filter(({ status, current_stage }) => status || current_stage !== VISIT_INTAKE_SCHEDULER);
  const previous = listed.filter((chat) => !isUpcoming(chat));
  const shown = previous.filter(
    (chat) => !hidePastVisits || chat.status?.type === StatusTypes.MISSED || !isPrivate(chat, now),
  );

  const slotStart = (chat: VisitChat) =>
    getAppointmentStartDate(findLastAppointment(chat.appointments))?.getTime() ?? now;
  const lastHeardOf = (chat: VisitChat) => chat.lastMessage?.timestamp || slotStart(chat);
  const split = {
    futureAppointments: listed.filter(isUpcoming).sort((a, b) => slotStart(a) - slotStart(b)),
    pastOrNoAppointments: shown.sort((a, b) => lastHeardOf(b) - lastHeardOf(a)),
    anyChatsFiltered: shown.length < previous.length,
  };
  return getPreVisitPrepStatus(chats) === PreVisitCheckStatusSF.Failed ? askToContactSupport(split, now) : split;
}

function isUpcoming({ status }: ChatWithStatus): boolean {
  return !!status && status.type !== StatusTypes.MISSED && status.type !== StatusTypes.CANCELLED;
}

/** The closest visit says so, among the upcoming ones. */
function askToContactSupport(split: SplitCases, now: number): SplitCases {
  const { futureAppointments: upcoming, pastOrNoAppointments: previous } = split;
  const closest = findClosestAppointmentCase([...upcoming, ...previous], now);
  if (!closest) return split;
  const marked = { ...closest, status: contactStatus() };
  return {
    ...split,
    futureAppointments: upcoming.includes(closest)
      ? upcoming.map((chat) => (chat === closest ? marked : chat))
      : [...upcoming, marked],
    pastOrNoAppointments: previous.filter((chat) => chat !== closest),
  };
}

/** The earliest upcoming appointment if the first one met is upcoming, else the latest past one. */
function findClosestAppointmentCase(chats: ChatWithStatus[], now: number): ChatWithStatus | undefined {
  let closest: { chat: ChatWithStatus; start: number } | undefined;
  for (const chat of chats) {
    for (const appointment of chat.appointments) {
      if (appointment.status === AppointmentStatus.Cancelled || appointment.status === AppointmentStatus.Missed)
        continue;
      const start = startOf(appointment, now);
      if (!closest || (start > now ? start < closest.start : start > closest.start)) closest = { chat, start };
    }
  }
  return closest?.chat;
}
