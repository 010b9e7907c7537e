import { api } from '#/drelmpy-http-api-client/src/api';
import { getClientV1Api } from '#/salesforce-service/src/api-objects';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { type Appointment, AppointmentStatus, type Bundle, type PatientProfile } from '#/wire/src/visits';
import {
  type BookingData,
  bookingBody,
  type CallSettings,
  type CaseIds,
  callSettingsBody,
  cancelByIdBody,
  cancellingBody,
  reschedulingBody,
} from './appointment-bodies';
import { APPOINTMENT_ACTIVE_STATUSES } from './constants';

const log = createLogger('scheduler-v2/src/appointments/appointment-service');

const patientId = () => memberProvider.getPatientId();

export function getAppointmentById(id: string): Promise<Appointment> {
  return logged('getAppointmentById', id, () => visitOf(getClientV1Api().getIntakeAppointment(id, patientId())));
}

export async function getActiveAppointments(caseId?: string, sfCaseId?: string): Promise<Appointment[]> {
  // Without a filter the service would answer with the visits of all the member's cases.
  if (!caseId && !sfCaseId) return [];
  return logged('getActiveAppointments', undefined, () =>
    resourcesOf(
      getClientV1Api().getIntakeAppointments([caseId], [sfCaseId], APPOINTMENT_ACTIVE_STATUSES, [], patientId()),
    ),
  );
}

export function getFollowupAppointments(
  statuses: readonly AppointmentStatus[] = [AppointmentStatus.Booked],
): Promise<Appointment[]> {
  return logged('getFollowupAppointments', undefined, () =>
    resourcesOf(getClientV1Api().getIntakeAppointments([], [], statuses, [], patientId(), true)),
  );
}

export function getPatient(): Promise<PatientProfile> {
  return logged('getPatient', undefined, () => bodyOf(getClientV1Api().getPatient(['preVisitCheckStatus'])));
}

export function createAppointment(data: BookingData): Promise<Appointment> {
  return logged('createAppointment', undefined, () =>
    visitOf(getClientV1Api().postIntakeAppointment(bookingBody(data, patientId()))),
  );
}

/** The visit at the new time is a new appointment, whose id counts from now on. */
export function rescheduleAppointmentById(id: string, data: BookingData): Promise<Appointment> {
  return logged('rescheduleAppointmentById', id, () =>
    visitOf(getClientV1Api().postIntakeAppointmentReschedule(id, reschedulingBody(data, patientId()))),
  );
}

export function cancelAppointmentById(id: string, sfCaseId?: string, medicalCaseId?: string): Promise<Appointment> {
  return logged('cancelAppointmentById', id, () =>
    bodyOf(getClientV1Api().patchIntakeAppointment(id, cancelByIdBody({ sfCaseId, medicalCaseId }), patientId())),
  );
}

/** For a follow-up, which may have no case yet. */
export async function cancelAppointmentSF(id: string, ids: CaseIds): Promise<void> {
  await logged('cancelAppointmentSF', id, () => getClientV1Api().patchIntakeAppointment(id, cancellingBody(ids)));
}

export async function updateAppointment(id: string, settings: CallSettings): Promise<void> {
  await logged('updateAppointment', id, () => getClientV1Api().patchIntakeAppointment(id, callSettingsBody(settings)));
}

/** Gives the chat in which the visit takes place. */
export function checkInAppointment(id: string, visit: CaseIds & CallSettings): Promise<string | undefined> {
  return logged('checkInAppointment', id, async () => {
    const { chat_id } = await api.intakeAppointmentCheckIn(id, visit.medicalCaseId, visit.nativeVideoSupported);
    return chat_id;
  });
}

/** Cancels through the main backend, which gives the visit's chat. */
export function cancelAppointment(id: string, { medicalCaseId }: CaseIds): Promise<string | undefined> {
  return logged('cancelAppointment', id, async () => (await api.cancelIntakeAppointment(id, medicalCaseId)).chat_id);
}

/** The appointments of a search's reply. An entry without one costs only itself. */
export async function resourcesOf(reply: Promise<{ data: Bundle<Appointment> }>): Promise<Appointment[]> {
  const { entry = [] } = await bodyOf(reply);
  return entry.map((one) => one?.resource).filter((resource) => resource?.id);
}

/** An empty record must not take the place of the visit that is shown. */
async function visitOf(reply: Promise<{ data: Appointment }>): Promise<Appointment> {
  const appointment = await bodyOf(reply);
  if (!appointment?.id) throw new Error('The reply holds no visit');
  return appointment;
}

async function bodyOf<Body>(reply: Promise<{ data: Body }>): Promise<Body> {
  return (await reply).data;
}

/** The log gets no body: a visit's reasons are health data. */
async function logged<Result>(name: string, appointmentId: string | undefined, call: () => Promise<Result>) {
  try {
    return await call();
  } catch (error) {
    log.error(`failed to ${name}`, error, { appointmentId });
    throw error;
  }
}
