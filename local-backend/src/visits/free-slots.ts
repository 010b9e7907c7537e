import { type Bundle, type Schedule, type Slot, VisitExtension } from '#/wire/src/visits';
import { clock } from '../core/clock';
import { appointments } from './appointments';
import { type Clinician, clinicians, toPractitioner } from './clinicians';
import { extension } from './extensions';
import { searchResult } from './search-result';

const HALF_HOUR = 30 * 60 * 1000;
/** When clinicians see patients, in UTC. */
const HOURS = [14, 15, 16, 18, 19, 20];

/** The free time of every clinician in the period, and one place in the queue. */
export function findFreeSlots(from: Date, to: Date): Bundle<Slot | Schedule> {
  const schedules = clinicians.map(toSchedule);
  const slots = clinicians
    .flatMap(({ id }) => startsBetween(from, to).map((start) => toSlot(id, start)))
    .filter((slot) => !isTaken(slot));
  return searchResult<Slot | Schedule>([toQueueSlot(from), ...slots], schedules);
}

function isTaken({ start, schedule }: Slot): boolean {
  return appointments.current.some(
    ({ clinicianId, record: { status, start: taken } }) =>
      (status === 'booked' || status === 'checked-in') &&
      taken === start &&
      schedule?.reference === `Schedule/${clinicianId}`,
  );
}

function startsBetween(from: Date, to: Date): Date[] {
  const starts: Date[] = [];
  const day = new Date(Date.UTC(from.getUTCFullYear(), from.getUTCMonth(), from.getUTCDate()));
  for (; day <= to; day.setUTCDate(day.getUTCDate() + 1)) {
    const isWeekend = day.getUTCDay() === 0 || day.getUTCDay() === 6;
    if (!isWeekend) starts.push(...HOURS.map((hour) => new Date(day.getTime() + hour * 2 * HALF_HOUR)));
  }
  return starts.filter((start) => start >= from && start <= to && start.getTime() > clock.now());
}

function toSlot(scheduleId: string, start: Date): Slot {
  return {
    resourceType: 'Slot',
    id: `${scheduleId}-${start.toISOString().slice(0, 13)}`,
    start: start.toISOString(),
    end: new Date(start.getTime() + HALF_HOUR).toISOString(),
    status: 'free',
    schedule: { reference: `Schedule/${scheduleId}` },
    appointmentType: { coding: [{ code: 'ROUTINE' }] },
  };
}

function toQueueSlot(from: Date): Slot {
  const [first] = clinicians;
  return { ...toSlot(first.id, from), id: 'queue', appointmentType: { coding: [{ code: 'WALKIN' }] } };
}

function toSchedule(clinician: Clinician): Schedule {
  const { id, languages, isPrimary } = clinician;
  return {
    resourceType: 'Schedule',
    id,
    extension: [
      ...languages.map((language) => extension(VisitExtension.PRACTITIONER_LANGUAGE, language)),
      ...(isPrimary ? [extension(VisitExtension.PATIENT_PRACTITIONER_RELATIONSHIP, 'PCP')] : []),
    ],
    actor: [{ reference: `#${id}` }],
    contained: [toPractitioner(clinician)],
  };
}
