import { type Bundle, type Schedule, type Slot, VisitExtension } from '#/wire/src/visits';
import { clock } from '../core/clock';
import { appointments } from './appointments';
import { atClinic, clinicDays } from './clinic-time';
import { type Clinician, clinicianOf, clinicians, toPractitioner } from './clinicians';
import { extension } from './extensions';
import { searchResult } from './search-result';

const HALF_HOUR = 30 * 60 * 1000;
/** Whoever wants to be seen sooner joins the queue. */
const NOTICE = HALF_HOUR;

/** What the visit is for. A slot keeps it, so that a booked visit can be moved by its own record. */
interface Purpose {
  state: string;
  reason: string;
}

const ACUTE_CARE: Purpose = { state: 'MA', reason: 'acute' };

/** The free time of every clinician in the period, and one place in the queue. The member's own is whom they saw last. */
export function findFreeSlots(
  from: Date,
  to: Date,
  { state, reason } = ACUTE_CARE,
  seenLast?: string,
): Bundle<Slot | Schedule> {
  const purpose = [extension(VisitExtension.PATIENT_STATE, state), extension(VisitExtension.VISIT_REASON, reason)];
  const earliest = new Date(Math.max(from.getTime(), clock.now() + NOTICE));
  const slots = clinicians.flatMap((clinician) => slotsOf(clinician, earliest, to)).filter((slot) => isFree(slot));
  return searchResult<Slot | Schedule>(
    [toQueueSlot(), ...slots].map((slot) => ({ ...slot, extension: purpose })),
    clinicians.map((clinician) => toSchedule(clinician, clinician.name === seenLast)),
  );
}

/** Whether the slot is offered and nobody has it. The visit that is being moved doesn't stand in its own way. */
export function canBook(slot: Slot, movedId?: string): boolean {
  if (isQueueSlot(slot)) return true;
  const start = new Date(slot.start ?? '');
  if (Number.isNaN(start.getTime())) return false;
  return (
    slotsOf(clinicianOf(slot), start, start).length > 0 && isFree({ ...slot, start: start.toISOString() }, movedId)
  );
}

/** The queue has room for everybody. */
export function isQueueSlot({ appointmentType }: Pick<Slot, 'appointmentType'>): boolean {
  return appointmentType?.coding?.[0]?.code === 'WALKIN';
}

function isFree(slot: Slot, movedId?: string): boolean {
  const clinician = clinicianOf(slot);
  const start = Date.parse(slot.start ?? '');
  return !appointments.current.some(
    ({ clinicianId, record }) =>
      (record.status === 'booked' || record.status === 'checked-in') &&
      record.id !== movedId &&
      !isQueueSlot(record) &&
      clinicianId === clinician.id &&
      Math.abs(Date.parse(record.start ?? '') - start) < HALF_HOUR,
  );
}

function slotsOf({ id, days, hours }: Clinician, from: Date, to: Date): Slot[] {
  const halfHours = Array.from({ length: (hours.until - hours.from) * 2 }, (_, index) => hours.from + index / 2);
  return clinicDays(from, to)
    .filter((day) => days.includes(day.getUTCDay()))
    .flatMap((day) => halfHours.map((hour) => atClinic(day, Math.floor(hour), (hour % 1) * 60)))
    .filter((start) => start >= from && start <= to && start.getTime() > clock.now())
    .map((start) => toSlot(id, start, 'ROUTINE'));
}

function toSlot(scheduleId: string, start: Date, code: 'ROUTINE' | 'WALKIN'): Slot {
  return {
    resourceType: 'Slot',
    id: `${scheduleId}-${start.toISOString().slice(0, 16).replace(':', '')}`,
    start: start.toISOString(),
    end: new Date(start.getTime() + HALF_HOUR).toISOString(),
    status: 'free',
    schedule: { reference: `Schedule/${scheduleId}` },
    appointmentType: { coding: [{ code }] },
  };
}

export function toQueueSlot(): Slot {
  return toSlot('queue', new Date(clock.now()), 'WALKIN');
}

function toSchedule(clinician: Clinician, isOwn: boolean): Schedule {
  const { id, languages } = clinician;
  return {
    resourceType: 'Schedule',
    id,
    extension: [
      ...languages.map((language) => extension(VisitExtension.PRACTITIONER_LANGUAGE, language)),
      ...(isOwn ? [extension(VisitExtension.PATIENT_PRACTITIONER_RELATIONSHIP, 'PCP')] : []),
    ],
    actor: [{ reference: `#${id}` }],
    contained: [toPractitioner(clinician)],
  };
}
