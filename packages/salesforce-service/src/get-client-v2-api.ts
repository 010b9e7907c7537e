import { createService } from '#/http-client/src/create-service';
import { get } from '#/http-client/src/operation';
import type { PatientCarePlan } from '#/wire/src/care-plan';
import type { Practitioner } from '#/wire/src/visits';
import { asResponse } from './as-response';
import { getApi } from './client';

const v2Api = createService(
  {
    getPatientCarePlansV2: (patientId?: string) =>
      get('/patient/v2/care-plans', { params: { patientId }, read: asResponse<PatientCarePlan> }),

    getCareTeams: () => get('/patient/v2/care-teams', { read: asResponse<{ contained?: Practitioner[] }> }),
  },
  getApi,
);

/** A member's care plan and who looks after them. */
export function getClientV2Api(): typeof v2Api {
  // Fails at once when start-up has not got that far.
  getApi();
  return v2Api;
}
