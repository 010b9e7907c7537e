import { AppointmentStatus } from '#/wire/src/visits';

/** The service's own names for a visit's status. */
export const AppointmentStatusKind = {
  Booked: AppointmentStatus.Booked,
  CheckedIn: AppointmentStatus.CheckedIn,
  Fulfilled: AppointmentStatus.Fulfilled,
  Cancelled: AppointmentStatus.Cancelled,
  Noshow: AppointmentStatus.Missed,
} as const;
export type AppointmentStatusKind = (typeof AppointmentStatusKind)[keyof typeof AppointmentStatusKind];

export const PartialIFHIRAppointmentResourceTypeEnum = { Appointment: 'Appointment' } as const;
export type PartialIFHIRAppointmentResourceTypeEnum =
  (typeof PartialIFHIRAppointmentResourceTypeEnum)[keyof typeof PartialIFHIRAppointmentResourceTypeEnum];
