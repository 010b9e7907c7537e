import { createService } from '#/http-client/src/create-service';
import { get, patch, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type {
  Appointment,
  AppointmentStatus,
  Bundle,
  CaseTimeslot,
  CaseTimeslots,
  EstimatedWaitTime,
  PatientProfile,
  Schedule,
  Slot,
} from '#/wire/src/visits';
import { asResponse } from './as-response';
import { getApi } from './client';

const v1Api = createService(
  {
    /** Open time slots of a period; both of its ends are ISO texts. */
    getIntakeSlots: (
      reason: string[],
      state: string,
      periodStart: string,
      periodEnd: string,
      patientId?: string,
      workTypeId?: string,
    ) =>
      get('/intake/v1/slots', {
        params: { reason, state, periodStart, periodEnd, patientId, workTypeId },
        read: asResponse<Bundle<Slot | Schedule>>,
      }),

    /** An empty list leaves its filter out. */
    getIntakeAppointments: (
      caseId?: string[],
      sfCaseId?: string[],
      status?: AppointmentStatus[],
      reason?: string[],
      patientId?: string,
      followUp?: boolean,
    ) =>
      get('/intake/v1/appointments', {
        params: { caseId, sfCaseId, status, reason, patientId, 'follow-up': followUp },
        read: asResponse<Bundle<Appointment>>,
      }),

    getIntakeAppointment: (id: string, patientId?: string) =>
      get(path`/intake/v1/appointments/${id}`, { params: { patientId }, read: asResponse<Appointment> }),

    postIntakeAppointment: (appointment: Partial<Appointment>) =>
      post('/intake/v1/appointments', appointment, { read: asResponse<Appointment> }),

    patchIntakeAppointment: (id: string, changes: Partial<Appointment>, patientId?: string) =>
      patch(path`/intake/v1/appointments/${id}`, changes, { params: { patientId }, read: asResponse<Appointment> }),

    /** The visit at the new time is a new appointment. */
    postIntakeAppointmentReschedule: (id: string, appointment: Partial<Appointment>) =>
      post(path`/intake/v1/appointments/${id}/reschedule`, appointment, { read: asResponse<Appointment> }),

    getPatient: (fields?: Array<keyof PatientProfile>) =>
      get('/patient/v1', { params: { fields }, read: asResponse<PatientProfile> }),

    /** How long a video visit has to be waited for at present. */
    getCurrent: () => get('/api/v1/estimated-wait-time/current', { read: asResponse<EstimatedWaitTime> }),

    getPatientCaseTimeslots: (caseId: string) =>
      get(path`/patient/v1/cases/${caseId}/timeslots`, { read: asResponse<CaseTimeslots> }),

    /** 409: somebody else was faster. */
    postPatientCaseAppointment: (caseId: string, slot: CaseTimeslot) =>
      post(path`/patient/v1/cases/${caseId}/appointment`, slot, { read: asResponse<unknown> }),
  },
  getApi,
);

/** Visits, their time slots and the wait for one. */
export function getClientV1Api(): typeof v1Api {
  // Fails at once when start-up has not got that far.
  getApi();
  return v1Api;
}
