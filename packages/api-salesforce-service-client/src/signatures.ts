import type { CareTeam } from 'fhir/r4';
import type { PatientCarePlan } from '#/wire/src/care-plan';
import type {
  Appointment,
  AppointmentChanges,
  AppointmentStatus,
  Bundle,
  CaseTimeslot,
  CaseTimeslots,
  EstimatedWaitTime,
  PatientProfile,
  Practitioner,
  Schedule,
  Slot,
} from '#/wire/src/visits';
import type { RequestOptions } from './build-request';

/** An id that is absent is left out of the query. */
type IdFilter = Array<string | undefined>;

/** The operations that the app calls, each with its arguments and the body of its reply. */
interface Signatures {
  /** Both ends of the period are ISO texts. */
  getIntakeSlots(
    reason: string[] | undefined,
    state: string | undefined,
    periodStart: string,
    periodEnd: string,
    patientId?: string,
    workTypeId?: string,
    options?: RequestOptions,
  ): Bundle<Slot | Schedule>;

  /** An empty list leaves its filter out. */
  getIntakeAppointments(
    caseId?: IdFilter,
    sfCaseId?: IdFilter,
    status?: readonly AppointmentStatus[],
    reason?: string[],
    patientId?: string,
    followUp?: boolean,
    options?: RequestOptions,
  ): Bundle<Appointment>;

  getIntakeAppointment(id: string, patientId?: string, options?: RequestOptions): Appointment;

  postIntakeAppointment(appointment: AppointmentChanges, options?: RequestOptions): Appointment;

  patchIntakeAppointment(
    id: string,
    changes: AppointmentChanges,
    patientId?: string,
    options?: RequestOptions,
  ): Appointment;

  /** The visit at the new time is a new appointment. */
  postIntakeAppointmentReschedule(id: string, appointment: AppointmentChanges, options?: RequestOptions): Appointment;

  getPatient(fields?: Array<keyof PatientProfile>, options?: RequestOptions): PatientProfile;

  /** How long a video visit has to be waited for at present. */
  getCurrent(options?: RequestOptions): EstimatedWaitTime;

  getPatientCaseTimeslots(caseId: string, options?: RequestOptions): CaseTimeslots;

  /** Refused with 409 when somebody else was faster. */
  postPatientCaseAppointment(caseId: string, slot: CaseTimeslot, options?: RequestOptions): unknown;

  getPatientCarePlansV2(patientId?: string, options?: RequestOptions): PatientCarePlan;

  getCareTeams(options?: RequestOptions): Omit<CareTeam, 'contained'> & { contained?: Practitioner[] };
}

export type ArgumentsOf<Name> = Name extends keyof Signatures ? Parameters<Signatures[Name]> : unknown[];

export type BodyOf<Name> = Name extends keyof Signatures ? ReturnType<Signatures[Name]> : unknown;
