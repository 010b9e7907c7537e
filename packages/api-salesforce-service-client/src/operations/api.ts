import { body, get, list, patch, post, remove, required, sentAs, withoutToken } from '../operation';

/** The first form of the care plans. */
export const apiV0 = {
  getApiV0PatientCarePlans: get('/api/v0/patients/{zelk5cId}/care-plans', 'zelk5cId', 'medical_case', 'status'),
  getApiV0PatientCarePlanById: get('/api/v0/patients/{zelk5cId}/care-plans/{id}', 'id', 'zelk5cId'),
  bulkUpdateTasks: patch(
    '/api/v0/patients/{zelk5cId}/care-plans/{id}/tasks/bulk',
    'zelk5cId',
    'id',
    body('iCarePlanV0Task'),
  ),
  getV0PatientCarePlans: get('/patient/v0/care-plans', 'medical_case', 'status'),
};

/** Patients, cases and encounters by their ids, and the estimated wait. */
export const apiV1 = {
  getApiPatients: get('/api/v1/patients', 'id', 'zelk5cId', 'patientId', 'identifier'),
  insertApiPatient: post('/api/v1/patients', body('patientCreate')),
  getApiPatient: get('/api/v1/patients/{zelk5cId}', 'zelk5cId', list('fields')),
  patchApiPatient: patch('/api/v1/patients/{zelk5cId}', 'zelk5cId', body('partialIPatient')),
  cleanupMhData: remove('/api/v1/patients/{zelk5cId}/purge-mh', 'zelk5cId'),
  getApiPresignedUploadUrl: post(
    '/api/v1/patients/{zelk5cId}/files/{fileId}/presigned-url',
    'zelk5cId',
    'fileId',
    body('iPresignedUrlReqBody'),
  ),
  submitApiPatientRequest: post('/api/v1/patient-requests', body('iPatientRequest')),
  getApiPatientIdentifiers: get('/api/v1/patients/{zelk5cId}/identifiers', 'zelk5cId'),
  postApiPatientIdentifiers: post('/api/v1/patients/{zelk5cId}/identifiers', 'zelk5cId', body('iIdentifier')),
  deleteApiPatientIdentifiers: remove('/api/v1/patients/{zelk5cId}/identifiers', 'zelk5cId', required(list('id'))),
  getApiPatientObservation: get(
    '/api/v1/patients/{zelk5cId}/observations/{observationType}',
    'zelk5cId',
    'observationType',
  ),
  postApiPatientObservation: post(
    '/api/v1/patients/{zelk5cId}/observations/{observationType}',
    'zelk5cId',
    'observationType',
    body('postApiPatientObservationRequest'),
  ),
  getHealthConditions: get('/api/v1/patients/{zelk5cId}/health-conditions', 'zelk5cId'),
  getPatientLabs: get('/api/v1/patients/{zelk5cId}/labs', 'zelk5cId'),
  getApiPatientCarePlans: get('/api/v1/patients/{zelk5cId}/care-plans', 'zelk5cId'),
  postApiPatientCareGaps: post(
    '/api/v1/patients/{zelk5cId}/care-gaps',
    'zelk5cId',
    body('pickICareGapDetailsOrSummaryOrStatusOrFhirResource'),
  ),
  getApiCases: get('/api/v1/cases', list('id'), list('caseId'), list('caseNumber')),
  getApiCasesByConditions: get(
    '/api/v1/cases/with-conditions',
    required('closedFrom'),
    required('closedTo'),
    list('conditionCode'),
    list('caseType'),
  ),
  getApiCase: get('/api/v1/cases/{drelmpyCaseId}', 'drelmpyCaseId'),
  updateApiCase: patch('/api/v1/cases/{drelmpyCaseId}', 'drelmpyCaseId', body('partialICase')),
  submitQuestionnaire: post('/api/v1/cases/{id}/questionnaires', 'id', body('body')),
  getApiEncounters: get(
    '/api/v1/encounters',
    'createdFrom',
    list('caseId'),
    'zelk5cId',
    'search',
    list('caseType'),
    'closedFrom',
    'closedTo',
    'tenant',
  ),
  apiCloseEncounter: post('/api/v1/encounters/{id}/close', 'id', body('iCloseEncounterReq')),
  getApiEncounterCalls: get('/api/v1/encounters/{id}/calls-eligible', 'id'),
  postApiEncounterCall: post('/api/v1/encounters/{id}/calls', 'id'),
  postApiEncounterCallEnd: post('/api/v1/encounters/{id}/calls/{callId}/end', 'id', 'callId'),
  submitInstances: withoutToken(
    post('/api/v1/estimated-wait-time/inference/{endpoint}', 'endpoint', body('learningInput')),
  ),
  getCurrent: get('/api/v1/estimated-wait-time/current'),
};

/** Care teams, labs and a migration. */
export const apiV2 = {
  getApiPatientCareTeams: get('/api/v2/patients/{zelk5cId}/care-teams', 'zelk5cId'),
  getPatientLabsV2: get('/api/v2/patients/{zelk5cId}/labs', 'zelk5cId'),
  postApiMontriveMigrate: post('/api/v2/patients/montrive-migrate', body('iPatientMontriveMigrateReq')),
};

/** Identifiers by the service’s own id of the patient. */
export const apiV3 = {
  getApiV3PatientIdentifiers: get('/api/v3/patients/{id}/identifiers', 'id'),
  postApiV3PatientIdentifiers: post('/api/v3/patients/{id}/identifiers', 'id', body('iIdentifier')),
  deleteApiV3PatientIdentifiers: remove('/api/v3/patients/{id}/identifiers', 'id', required(sentAs('id', list('id2')))),
};

/** A family member’s record. */
export const apiMembers = {
  getApiMember: get('/api/v1/members/{memberId}', 'memberId', list('fields')),
  patchApiMember: patch('/api/v1/members/{memberId}', 'memberId', body('partialIPatient')),
};

/** Whether an insurance covers a patient. */
export const eligibility = {
  postApiCoverage: post('/api/v1/eligibility', body('eligibilityRequestV5')),
};

/** Called by the contact centre and by the mail-order pharmacy. */
export const webhooks = {
  postTwilioFlex: post('/api/v1/webhooks/twilio/flex', body('iTwilioFlexReqBody')),
  submitTruepillCallback: withoutToken(post('/api/v1/webhooks/truepill', body('body'))),
};

/** The hospital’s own records, and code sets. */
export const externalRecords = {
  postApiCodeSet: post('/api/v1/codesets', body('iCodeSet')),
  getExternalEmrEncountersByCaseId: get('/api/v1/external-emr/cases/{caseId}/encounters', 'caseId', 'zelkEncounter'),
  getPatientExternalEmrEncounters: get('/api/v1/external-emr/patients/{userId}/encounters', 'userId', 'forEncounter'),
  syncPatientMh: post('/api/v1/external-emr/patients/{userId}/sync', 'userId', body('iPatientSyncReq')),
};

/** Whether the service runs and takes requests. */
export const probes = {
  isHealthy: withoutToken(get('/op/readiness')),
  isLive: withoutToken(get('/op/liveness')),
};
