import { body, get, post, put, required } from '../operation';

/** Conditions, at their address from before the R4 collections. */
export const fhirV4 = {
  getFHIRConditions: get('/fhir/v4/conditions', required('patientId')),
  getFHIRCondition: get('/fhir/v4/conditions/{id}', 'id'),
  postPatientFHIRCondition: post('/fhir/v4/conditions', body('body')),
  postBulkPatientFHIRConditions: post('/fhir/v4/conditions/bulk', body('iCondition')),
  upsertFHIRCondition: put('/fhir/v4/conditions/{id}', 'id', body('body')),
};
