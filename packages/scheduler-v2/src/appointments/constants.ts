import { getCheckInTimeFrame } from '#/utils/src/dates/check-in-time-frame';
import { AppointmentStatus } from '#/wire/src/visits';

/** A case with such an appointment opens on it, not on the free slots. */
export const APPOINTMENT_ACTIVE_STATUSES: readonly AppointmentStatus[] = [
  AppointmentStatus.Booked,
  AppointmentStatus.CheckedIn,
];

/** Such an appointment counts as none. One that was cancelled or missed is neither active nor final. */
export const APPOINTMENT_FINAL_STATUSES: readonly AppointmentStatus[] = [
  AppointmentStatus.Fulfilled,
  AppointmentStatus.EnteredInError,
];

export const SlotType = { followUp: 'follow-up', initial: 'initial' } as const;
export type SlotType = (typeof SlotType)[keyof typeof SlotType];

/** The check-in opens that long before a visit, and closes that long after its start. */
export const ALLOW_CHECK_IN_INTERVAL_MINUTES = getCheckInTimeFrame() / 60_000;

/** Two weeks. */
export const DEFAULT_SCHEDULER_SLOTS_FETCH_PERIOD_HOURS = 336;
