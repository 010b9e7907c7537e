import { body, get, list, post, required } from '../operation';

/** Background jobs of the logged-in patient. */
export const patientJobs = {
  createJob: post('/patient/v1/jobs', body('iCreateJobReqUnknown')),
  getJobs: get('/patient/v1/jobs'),
  getJobById: get('/patient/v1/jobs/{id}', 'id'),
  cancelJob: post('/patient/v1/jobs/{id}/cancel', 'id'),
  rollbackJob: post('/patient/v1/jobs/{id}/rollback', 'id'),
  subscribeForJobUpdates: get('/patient/v1/jobs/{id}/events', 'id', list('step'), 'patientId'),
};

/** Background jobs of any user. */
export const apiJobs = {
  createApiJob: post('/api/v1/jobs', body('iCreateApiJobReqUnknown')),
  getApiJobs: get('/api/v1/jobs', required('userId')),
  getApiJobById: get('/api/v1/jobs/{id}', 'id'),
  cancelApiJob: post('/api/v1/jobs/{id}/cancel', 'id'),
  rollbackApiJob: post('/api/v1/jobs/{id}/rollback', 'id'),
  apiSubscribeForJobUpdates: get('/api/v1/jobs/{id}/events', 'id', required('userId'), list('step')),
};
