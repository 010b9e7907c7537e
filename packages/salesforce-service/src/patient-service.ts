import { createService } from '#/http-client/src/create-service';
import { get, patch, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { PatientCarePlan } from '#/wire/src/care-plan';
import type { PatientIdentifier } from '#/wire/src/users';
import type { EpicSyncProgress, PatientProfile } from '#/wire/src/visits';
import { asResponse } from './as-response';
import { getApi } from './client';

/** Patients, their identifiers and the import of their hospital record. */
export const patientService = createService(
  {
    getUserPatientProfile: () => get('patient/v1', { read: asResponse<PatientProfile> }),

    updateUserPatientProfile: (changes: PatientProfile) => patch('patient/v1', changes, { read: asResponse<unknown> }),

    getMemberPatientProfile: (memberId: string) =>
      get(path`members/v1/${memberId}`, { read: asResponse<PatientProfile> }),

    updateMemberPatientProfile: (changes: PatientProfile, memberId: string) =>
      patch(path`members/v1/${memberId}`, changes, { read: asResponse<unknown> }),

    getPatientCarePlanV2: () => get('patient/v2/care-plans', { read: asResponse<PatientCarePlan> }),

    getIdentifiers: () => get('patient/v1/identifiers', { read: asResponse<PatientIdentifier[]> }),

    postIdentifiers: (identifiers: PatientIdentifier[]) =>
      post('patient/v1/identifiers', identifiers, { read: asResponse<unknown> }),

    initalizeEpicSync: () =>
      post('patient/v1/jobs', { job: 'sync-medical-history' }, { read: asResponse<{ id: string }> }),

    getEpicSyncStatus: (jobId: string) =>
      get(path`patient/v1/jobs/${jobId}`, { read: asResponse<Pick<EpicSyncProgress, 'status'>> }),
  },
  getApi,
);
