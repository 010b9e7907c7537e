import { defineGroup } from './define-group';
import {
  apiMembers,
  apiV0,
  apiV1,
  apiV2,
  apiV3,
  eligibility,
  externalRecords,
  probes,
  webhooks,
} from './operations/api';
import { clientV1, clientV2 } from './operations/client';
import { fhirR4V1, fhirR4V2 } from './operations/fhir-r4';
import { fhirV4 } from './operations/fhir-v4';
import { intake } from './operations/intake';
import { apiJobs, patientJobs } from './operations/jobs';

// The patient service groups its operations twice, by topic and by version. The app calls `V1Api` and `V2Api`.

export const {
  paramCreator: ApiApiParamCreator,
  fp: ApiApiFp,
  factory: ApiApiFactory,
  Api: ApiApi,
} = defineGroup({ ...apiV1, ...apiV2, ...apiV3 });

export const {
  paramCreator: ClientApiParamCreator,
  fp: ClientApiFp,
  factory: ClientApiFactory,
  Api: ClientApi,
} = defineGroup({ ...clientV1, ...clientV2 });

export const {
  paramCreator: EligibilityApiParamCreator,
  fp: EligibilityApiFp,
  factory: EligibilityApiFactory,
  Api: EligibilityApi,
} = defineGroup(eligibility);

export const {
  paramCreator: FHIRV4ApiParamCreator,
  fp: FHIRV4ApiFp,
  factory: FHIRV4ApiFactory,
  Api: FHIRV4Api,
} = defineGroup(fhirV4);

export const {
  paramCreator: JobsApiParamCreator,
  fp: JobsApiFp,
  factory: JobsApiFactory,
  Api: JobsApi,
} = defineGroup({ ...patientJobs, ...apiJobs });

export const {
  paramCreator: FHIRR4V1ApiParamCreator,
  fp: FHIRR4V1ApiFp,
  factory: FHIRR4V1ApiFactory,
  Api: FHIRR4V1Api,
} = defineGroup({ ...fhirR4V1, ...externalRecords });

export const {
  paramCreator: FHIRR4V2ApiParamCreator,
  fp: FHIRR4V2ApiFp,
  factory: FHIRR4V2ApiFactory,
  Api: FHIRR4V2Api,
} = defineGroup(fhirR4V2);

export const {
  paramCreator: K8sApiParamCreator,
  fp: K8sApiFp,
  factory: K8sApiFactory,
  Api: K8sApi,
} = defineGroup(probes);

export const { paramCreator: V0ApiParamCreator, fp: V0ApiFp, factory: V0ApiFactory, Api: V0Api } = defineGroup(apiV0);

export const {
  paramCreator: V1ApiParamCreator,
  fp: V1ApiFp,
  factory: V1ApiFactory,
  Api: V1Api,
} = defineGroup({
  ...intake,
  ...apiMembers,
  ...eligibility,
  ...webhooks,
  ...apiV1,
  ...clientV1,
  ...apiJobs,
  ...externalRecords,
});

export const {
  paramCreator: V2ApiParamCreator,
  fp: V2ApiFp,
  factory: V2ApiFactory,
  Api: V2Api,
} = defineGroup({ ...apiV2, ...clientV2 });

export const { paramCreator: V3ApiParamCreator, fp: V3ApiFp, factory: V3ApiFactory, Api: V3Api } = defineGroup(apiV3);
