import { body, get, list, patch, post, required, sentAs } from '../operation';

/** Free time, booked visits and episodes of care. */
export const intake = {
  getIntakeSlots: get(
    '/intake/v1/slots',
    required(list('reason')),
    required('state'),
    required('periodStart'),
    required('periodEnd'),
    'patientId',
    'workTypeId',
  ),
  getIntakeAppointments: get(
    '/intake/v1/appointments',
    list('caseId'),
    list('sfCaseId'),
    list('status'),
    list('reason'),
    'patientId',
    sentAs('follow-up', 'followUp'),
  ),
  getIntakeAppointment: get('/intake/v1/appointments/{id}', 'id', 'patientId'),
  postIntakeAppointment: post('/intake/v1/appointments', body('partialIFHIRAppointment')),
  patchIntakeAppointment: patch('/intake/v1/appointments/{id}', 'id', body('partialIFHIRAppointment'), 'patientId'),
  postIntakeAppointmentReschedule: post(
    '/intake/v1/appointments/{id}/reschedule',
    'id',
    body('partialIFHIRAppointment'),
  ),
  postIntakeEpisodeOfCare: post('/intake/v1/episodes-of-care', body('partialIFHIREpisodeOfCare')),
};
