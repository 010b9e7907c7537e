import { parseDate } from '#/utils/src/dates/parse-date';
import { LanguageCode } from '#/utils/src/locale/locales';
import {
  AppointmentTypeCode,
  type Bundle,
  type Practitioner,
  ResourceType,
  type Schedule,
  type Slot,
  VisitExtension,
} from '#/wire/src/visits';
import { hasAssignedProvider } from '../appointments/appointment-rules';
import { findExtensions } from '../appointments/extensions';

/** One clinician's free time on a day. The queue has no calendar behind it. */
export interface ScheduleGroup {
  slots: Slot[];
  schedule?: Schedule;
}

export interface Day {
  /** Local midnight, as ISO text. */
  date: string;
  items: ScheduleGroup[];
}

export interface DaySelection {
  date: string;
  /** Position among the days that have slots. */
  index: number;
}

export interface SlotSelection {
  slot: Slot;
  /** Position in its clinician's row. Neither is there for the queue. */
  index?: number;
  schedule?: Schedule;
}

type Resources = Bundle<Slot | Schedule> | undefined;

export function isOnDemand(slot: Pick<Slot, 'appointmentType'> | undefined): boolean {
  return slot?.appointmentType?.coding?.[0]?.code === AppointmentTypeCode.Walkin;
}

export function schedulesOf(bundle: Resources): Schedule[] {
  return resourcesOf(bundle).filter((resource) => resource.resourceType === ResourceType.Schedule);
}

/** The calendars of the clinicians who speak the language. */
export function schedulesSpeaking(language: string | undefined, bundle: Resources): Schedule[] {
  if (language !== LanguageCode.English && language !== LanguageCode.Spanish) return [];
  return schedulesOf(bundle).filter((schedule) => languagesOf(schedule).includes(language));
}

interface Offer {
  schedules: Schedule[];
  language: string | undefined;
  isRescheduling: boolean;
}

/** The queue takes no visit that has a time already, and has no clinicians for Spanish alone. */
export function offeredSlots(bundle: Resources, { schedules, language, isRescheduling }: Offer): Slot[] {
  const ids = new Set(schedules.map(({ id }) => id));
  const hasQueue = !isRescheduling && language !== LanguageCode.Spanish;
  return resourcesOf(bundle)
    .filter((resource) => resource.resourceType === ResourceType.Slot)
    .filter((slot) => (isOnDemand(slot) ? hasQueue : ids.has(scheduleIdOf(slot))));
}

/**
 * The days that have slots, as the phone's calendar has them, the first one first. A time that has passed is left out, as is
 * one that can't be read. The queue is always today's.
 */
export function toDays(slots: Slot[], toGroups: (slots: Slot[]) => ScheduleGroup[], now: Date): Day[] {
  const byDate = new Map<number, Slot[]>();
  const today = new Date(now).setHours(0, 0, 0, 0);
  // Clinicians begin at the same times, and a calendar has thousands of slots.
  const midnights = new Map<string | undefined, number | undefined>();
  for (const slot of slots) {
    if (!midnights.has(slot.start)) {
      const start = parseDate(slot.start);
      midnights.set(slot.start, start && start > now ? start.setHours(0, 0, 0, 0) : undefined);
    }
    const midnight = isOnDemand(slot) ? today : midnights.get(slot.start);
    if (midnight === undefined) continue;
    const ofDay = byDate.get(midnight);
    if (ofDay) ofDay.push(slot);
    else byDate.set(midnight, [slot]);
  }
  return [...byDate]
    .sort(([one], [other]) => one - other)
    .map(([midnight, ofDay]) => ({ date: new Date(midnight).toISOString(), items: toGroups(ofDay) }));
}

/**
 * A row for each clinician, with the earliest time first: the member's own clinician heads them, also on a day without
 * time. Slots of other calendars are left out.
 */
export function groupBySchedule(slots: Slot[], schedules: Schedule[], assigned: Schedule | undefined): ScheduleGroup[] {
  const known = new Map(schedules.map((schedule) => [schedule.id, schedule]));
  // A plain record puts ids that are whole numbers in their order.
  const groups: Record<string, Required<ScheduleGroup>> = {};
  for (const slot of slots) {
    const schedule = known.get(scheduleIdOf(slot));
    if (!schedule || isOnDemand(slot)) continue;
    groups[schedule.id] ??= { schedule, slots: [] };
    groups[schedule.id]?.slots.push(slot);
  }
  const all = Object.values(groups);
  for (const group of all) group.slots.sort(byStart);
  const own = all.filter(({ schedule }) => hasAssignedProvider(schedule));
  const others = all.filter(({ schedule }) => !hasAssignedProvider(schedule));
  if (assigned && !groups[assigned.id]) own.push({ schedule: assigned, slots: [] });
  return [...own, ...others];
}

/** One service writes all times alike, so that their texts can be compared: a calendar has thousands. */
function byStart({ start: one = '' }: Slot, { start: other = '' }: Slot): number {
  return one < other ? -1 : Number(one > other);
}

/** From the selected day on, that day included; the first day when the clinician has no more time. */
export function findNextAvailableDay(
  scheduleId: string | undefined,
  days: Day[],
  selected: DaySelection | undefined,
): DaySelection | undefined {
  const hasTime = ({ items }: Day) => items.some(({ schedule, slots }) => schedule?.id === scheduleId && slots.length);
  const next = days.findIndex((day, index) => index >= (selected?.index ?? 0) && hasTime(day));
  const index = Math.max(0, next);
  const day = days[index];
  return day && { date: day.date, index };
}

export function practitionerOf(schedule: Schedule | undefined): Practitioner | undefined {
  return schedule?.contained?.[0];
}

export function languagesOf(schedule: Schedule | undefined): string[] {
  return findExtensions(schedule, VisitExtension.PRACTITIONER_LANGUAGE).flatMap(({ valueString }) => valueString ?? []);
}

function scheduleIdOf({ schedule }: Slot): string {
  return schedule?.reference?.split('/')[1] ?? '';
}

function resourcesOf(bundle: Resources): Array<Slot | Schedule> {
  return bundle?.entry?.flatMap((entry) => entry?.resource ?? []) ?? [];
}
