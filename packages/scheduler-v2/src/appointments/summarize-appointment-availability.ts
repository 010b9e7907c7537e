import type { Slot } from '#/wire/src/visits';

/** A day that has free slots, grouped by clinician. */
interface Day {
  items: Array<{ slots: Array<Pick<Slot, 'start'>> }>;
}

/** For analytics. Days count by their position in the list, not by the calendar. */
export function summarizeAppointmentAvailability(days: Day[]) {
  const count = (from: number, to: number) =>
    days
      .slice(from, to + 1)
      .flatMap(({ items }) => items)
      .reduce((sum, { slots }) => sum + slots.length, 0);
  return {
    num_overall_appt_available: count(0, 14),
    num_overall_appt_available_current_day: count(0, 0),
    num_overall_appt_available_next_2_days: count(1, 2),
    num_overall_appt_available_next_7_days: count(1, 7),
    num_overall_appt_available_next_14_days: count(1, 14),
    earliest_overall_time_slot_available: days[0]?.items[0]?.slots[0]?.start,
  };
}
