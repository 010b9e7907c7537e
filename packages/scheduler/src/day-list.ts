import { dayjs } from '#/utils/src/dates/dayjs';
import type { CaseTimeslot } from '#/wire/src/visits';

/** The picker shows two weeks at a time. */
export const DAYS_PER_PAGE = 14;

export const PARTS_OF_DAY = ['morning', 'afternoon', 'evening'] as const;
export type PartOfDay = (typeof PARTS_OF_DAY)[number];

export interface Day {
  /** Local midnight. */
  date: Date;
  /** The earliest first. */
  slots: CaseTimeslot[];
  /** The month stands under the first day with free time, and under every first of a month. */
  showMonth: boolean;
}

/**
 * The days around the free time, with those between that have none: whole pages from this week's Monday on. None when
 * nothing is free in that time. Of two slots that start together the first stays.
 */
export function toDayList(slots: CaseTimeslot[] = [], now: Date): Day[] {
  const monday = dayjs(now)
    .startOf('day')
    .subtract((now.getDay() + 6) % 7, 'day');
  const last = Math.max(...slots.map(({ startTime }) => startTime)) * 1000;
  if (!slots.length || last <= monday.valueOf()) return [];
  const count = dayjs(last).isBefore(monday.add(DAYS_PER_PAGE, 'day')) ? DAYS_PER_PAGE : 2 * DAYS_PER_PAGE;

  const byDay = new Map<string, CaseTimeslot[]>();
  for (const slot of withoutRepeats(slots)) {
    const key = keyOf(slot.startTime * 1000);
    byDay.set(key, [...(byDay.get(key) ?? []), slot]);
  }
  const days = Array.from({ length: count }, (_, index) => monday.add(index, 'day').toDate()).map((date) => ({
    date,
    slots: byDay.get(keyOf(date.getTime())) ?? [],
  }));
  const first = days.findIndex((day) => day.slots.length > 0);
  if (first === -1) return [];
  return days.map((day, index) => ({ ...day, showMonth: index === first || day.date.getDate() === 1 }));
}

export function findDay(days: Day[], startTime: number): number {
  return days.findIndex(({ date }) => keyOf(date.getTime()) === keyOf(startTime * 1000));
}

export function getPartOfDay({ startTime }: Pick<CaseTimeslot, 'startTime'>): PartOfDay {
  const hour = new Date(startTime * 1000).getHours();
  if (hour < 12) return 'morning';
  return hour < 18 ? 'afternoon' : 'evening';
}

function withoutRepeats(slots: CaseTimeslot[]): CaseTimeslot[] {
  const first = new Map<number, CaseTimeslot>();
  for (const slot of slots) if (!first.has(slot.startTime)) first.set(slot.startTime, slot);
  return [...first.values()].sort((one, other) => one.startTime - other.startTime);
}

function keyOf(time: number): string {
  return dayjs(time).format('YYYY-MM-DD');
}
