import type { AxiosResponse } from 'axios';
import { createService } from '#/http-client/src/create-service';
import { defineClient } from '#/http-client/src/define-client';
import { get, put } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import type { PharmacyList } from '#/wire/src/pharmacies';

const client = defineClient('prescribe-me client');

export const { init } = client;

/** Retail pharmacies, and those of each patient. */
export const prescribeMe = createService(
  {
    getPharmaciesByZip: (zip: string, state: string) =>
      get('/api/v1/pharmacy/search', { params: { zip, state }, read: asDataAndStatus<PharmacyList> }),

    /** Makes the pharmacy the patient's default. */
    putPatientPharmacy: (userId: string, pharmacyId: number) =>
      put(
        path`/api/v1/patient/${userId}/pharmacy`,
        { pharmacyId, isDefault: true },
        { read: ({ status }) => ({ status }) },
      ),

    getPatientPharmacy: (userId: string) =>
      get(path`/api/v1/patient/${userId}/pharmacy`, { read: asDataAndStatus<PharmacyList> }),
  },
  client.getApi,
);

function asDataAndStatus<Body>({ data, status }: AxiosResponse<Body>) {
  return { data, status };
}
