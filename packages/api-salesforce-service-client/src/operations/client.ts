import { body, get, header, list, patch, post } from '../operation';

/** What a logged-in patient reads and writes of their own. */
export const clientV1 = {
  getPatient: get('/patient/v1', list('fields')),
  patchPatient: patch('/patient/v1', body('partialIPatient')),
  getPatientIdentifiers: get('/patient/v1/identifiers'),
  postPatientIdentifiers: post('/patient/v1/identifiers', body('iIdentifier')),
  postPatientObservation: post(
    '/patient/v1/observations/{observationType}',
    'observationType',
    body('postApiPatientObservationRequest'),
  ),
  submitPatientRequest: post('/patient/v1/requests', body('iPatientRequest')),
  getMember: get('/members/v1/{memberId}', header('authorization', 'Authorization'), 'memberId', list('fields')),
  patchMember: patch(
    '/members/v1/{memberId}',
    'memberId',
    header('authorization', 'Authorization'),
    body('partialIPatient'),
  ),
  getPatientCase: get('/patient/v1/cases/{caseId}', 'caseId'),
  getPatientCaseAppointment: get('/patient/v1/cases/{caseId}/appointment', 'caseId'),
  getPatientCarePlans: get('/patient/v1/care-plans'),
  getPatientCaseTimeslots: get('/patient/v1/cases/{caseId}/timeslots', 'caseId'),
  postPatientCaseAppointment: post('/patient/v1/cases/{caseId}/appointment', 'caseId', body('iBookCaseAppointmentReq')),
};

/** The patient’s care plan, care team and open tasks. */
export const clientV2 = {
  getActionItems: get('/patient/v2/action-items', 'subject', 'status'),
  getCareTeams: get('/patient/v2/care-teams'),
  getPatientCarePlansV2: get('/patient/v2/care-plans', 'patientId'),
};
