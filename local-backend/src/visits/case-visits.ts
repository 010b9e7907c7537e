import { type CaseTimeslot, type CaseTimeslots, type Slot, VisitExtension } from '#/wire/src/visits';
import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import { refuse } from '../core/refuse';
import { appointments, type KeptAppointment } from './appointments';
import { clinicianOf, clinicians } from './clinicians';
import { extension, readExtension } from './extensions';
import { canBook, findFreeSlots, isQueueSlot } from './free-slots';
import { bookVisit, cancelVisit } from './visit-course';

const THREE_WEEKS = 21 * 24 * 60 * 60 * 1000;
/** In seconds. */
const HALF_HOUR = 30 * 60;

/**
 * Primary care books by case and start time: with the member's own clinician, or with another of the care team. The time
 * that the case has already is among them.
 */
export function freeTimes(chat: Chat): CaseTimeslots {
  const booked = bookedVisitOf(chat);
  const free = freeSlots().map((slot) => ({ startTime: secondsOf(slot), resourceId: clinicianOf(slot).id }));
  const own = booked?.record.start && { startTime: secondsOf(booked.record), resourceId: booked.clinicianId };
  const times: CaseTimeslot[] = [...free, ...(own ? [own] : [])].sort((one, other) => one.startTime - other.startTime);
  const primary = clinicians.find(({ isPrimary }) => isPrimary);
  return {
    slots: {
      pcp: times.filter(({ resourceId }) => resourceId === primary?.id),
      ctm: times.filter(({ resourceId }) => resourceId !== primary?.id),
    },
    pcpName: primary?.name,
  };
}

/** A visit that the case has already is moved. A time that was only confirmed names no clinician. */
export function bookCaseVisit(chat: Chat, { startTime, resourceId }: Partial<CaseTimeslot>): void {
  const former = bookedVisitOf(chat);
  const isSameClinician = resourceId === 'Default' || resourceId === former?.clinicianId;
  if (former?.record.start && secondsOf(former.record) === startTime && isSameClinician) return;
  const candidates = clinicians.filter(({ id }) => id === resourceId || resourceId === 'Default');
  const slot = candidates.map(({ id }) => slotAt(id, startTime)).find((one) => canBook(one, former?.record.id));
  bookVisit(
    chat,
    slot ?? refuse(409, 'slot_taken'),
    [
      extension(VisitExtension.MEDICAL_CASE_ID, chat.caseId),
      extension(VisitExtension.SF_CASE_ID, `sf-${chat.caseId}`),
      extension(VisitExtension.PRE_VISIT_CHECK_STATUS, 'Completed'),
    ],
    former,
  );
}

export function cancelCaseVisit(chat: Chat): void {
  const booked = bookedVisitOf(chat);
  if (booked) cancelVisit(booked);
  chat.visitAt = undefined;
}

function bookedVisitOf({ caseId }: Chat): KeptAppointment | undefined {
  return appointments.current.findLast(
    ({ record }) =>
      record.status === 'booked' && readExtension(record.extension, VisitExtension.MEDICAL_CASE_ID) === caseId,
  );
}

function slotAt(clinicianId: string, startTime = Number.NaN): Slot {
  const at = (seconds: number) => (Number.isNaN(seconds) ? undefined : new Date(seconds * 1000).toISOString());
  return {
    resourceType: 'Slot',
    id: `${clinicianId}-${startTime}`,
    start: at(startTime),
    end: at(startTime + HALF_HOUR),
    status: 'free',
    schedule: { reference: `Schedule/${clinicianId}` },
    appointmentType: { coding: [{ code: 'ROUTINE' }] },
  };
}

function freeSlots(): Slot[] {
  const { entry = [] } = findFreeSlots(new Date(clock.now()), new Date(clock.now() + THREE_WEEKS));
  return entry.flatMap(({ resource }) => (resource.resourceType === 'Slot' && !isQueueSlot(resource) ? resource : []));
}

function secondsOf({ start = '' }: Pick<Slot, 'start'>): number {
  return Date.parse(start) / 1000;
}
