import type { AxiosInstance } from 'axios';
import { FHIRR4V1Api, V1Api, V2Api } from '#/api-salesforce-service-client/src/api-groups';
import type { Configuration } from '#/api-salesforce-service-client/src/build-request';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getApi } from './client';

/** The HTTP client adds the token. */
const configuration: Configuration = { isJsonMime: () => true };

/** Visits, their time slots and the wait for one. */
export const getClientV1Api = madeOnFirstUse(V1Api);

/** A member's care plan and who looks after them. */
export const getClientV2Api = madeOnFirstUse(V2Api);

export const getClientFHIRR4Api = madeOnFirstUse(FHIRR4V1Api);

/** The first call fails when start-up has not made the service's client yet. */
function madeOnFirstUse<Api>(
  Group: new (configuration: Configuration, basePath: string | undefined, client: AxiosInstance) => Api,
): () => Api {
  let api: Api | undefined;
  return () => {
    const client = getApi();
    api ??= new Group(configuration, Container.getInstance(Ids.Vezodadev).getSalesforceServiceUrl(), client);
    return api;
  };
}
