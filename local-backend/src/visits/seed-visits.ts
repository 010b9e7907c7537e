import { type AppointmentStatus, type Slot, VisitExtension } from '#/wire/src/visits';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { type Chat, chats } from '../chats/chat';
import { extension } from './extensions';

const OTHER_REASON = 261;
const MINUTE = 60 * 1000;
const DAY = 24 * 60 * MINUTE;

interface Visit {
  /** The chat behind it. A follow-up has none yet. */
  chat?: Chat;
  start: number;
  status?: AppointmentStatus;
  /** Days before its start that it was booked. */
  bookedAhead?: number;
  clinician?: string;
  isOnDemand?: boolean;
  hasSummary?: boolean;
}

const FOLLOW_UP = {
  ownerId: 'ana',
  memberId: 'ana-member',
  subject: 'high_blood_pressure',
  title: 'High blood pressure',
};

/** Ana's visits, one in every state, and one of Leo's. None is near enough to be checked in. */
export function seedVisits(now: number) {
  const booked = chats.current.flatMap((chat) =>
    chat.visitAt ? seed(`appointment-${chat.id}`, { chat, start: chat.visitAt * 1000 }, now) : [],
  );
  const chat = (name: string) => chats.current.find(({ id }) => id === `chat-${name}`);
  const halfHour = now - (now % (30 * MINUTE));
  const inDays = (days: number) => halfHour + days * DAY;
  const others: Record<string, Visit> = {
    waiting: {
      chat: chat('waiting-for-clinician'),
      start: now - 40 * MINUTE,
      status: 'checked-in',
      clinician: 'queue',
      isOnDemand: true,
    },
    'under-way': { chat: chat('clinician-active'), start: now - 35 * MINUTE, status: 'fulfilled', isOnDemand: true },
    summarised: { chat: chat('closed'), start: inDays(-30), status: 'fulfilled', hasSummary: true },
    missed: { chat: chat('visit-missed'), start: inDays(-3), status: 'noshow', clinician: 'morales' },
    mistaken: { chat: chat('visit-missed'), start: inDays(-3), status: 'entered-in-error', bookedAhead: 3 },
    cancelled: { chat: chat('visit-cancelled'), start: inDays(-12), status: 'cancelled', clinician: 'chen' },
    'follow-up': { start: inDays(5), bookedAhead: 20 },
  };
  return [...booked, ...Object.entries(others).map(([name, visit]) => seed(`appointment-${name}`, visit, now))];
}

const reasonId = (subject: string) => String(reasonsForCare.find(({ code }) => code === subject)?.id ?? OTHER_REASON);

function seed(id: string, visit: Visit, now: number) {
  const { chat, start, status = 'booked', clinician = 'patel', isOnDemand, hasSummary } = visit;
  const { bookedAhead = isOnDemand ? 0 : 2 } = visit;
  const { ownerId, memberId, subject, title } = chat ?? FOLLOW_UP;
  const slot: Slot = {
    resourceType: 'Slot',
    id: '1',
    start: new Date(start).toISOString(),
    end: new Date(start + 30 * MINUTE).toISOString(),
    status: 'busy',
    schedule: { reference: `Schedule/${clinician}` },
    appointmentType: { coding: [{ code: isOnDemand ? 'WALKIN' : 'ROUTINE' }] },
    extension: [
      extension(VisitExtension.PATIENT_STATE, 'MA'),
      extension(VisitExtension.VISIT_REASON, !chat || subject === 'primary_care' ? 'primary' : 'acute'),
    ],
  };
  // An extension without a value is not kept.
  const extensions = [
    extension(VisitExtension.MEDICAL_CASE_ID, chat?.caseId ?? ''),
    extension(VisitExtension.SF_CASE_ID, `sf-${chat?.caseId ?? 'case-follow-up'}`),
    extension(VisitExtension.MEDICAL_CHAT_INTENT, JSON.stringify([{ id_v2: reasonId(subject), label: title }])),
    extension(VisitExtension.PRE_VISIT_CHECK_STATUS, 'Completed'),
    extension(VisitExtension.CASE_STATUS, hasSummary ? 'Closed' : 'New'),
    extension(VisitExtension.VISIT_SUMMARY, hasSummary ? `summary-${id}` : ''),
  ];
  const created = new Date(Math.min(now, start - bookedAhead * DAY)).toISOString();
  return { id, visitor: { ownerId, memberId }, slot, extensions, changes: { status, created } };
}
