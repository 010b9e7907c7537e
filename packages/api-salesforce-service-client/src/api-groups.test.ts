import axios, { type InternalAxiosRequestConfig } from 'axios';
import * as groups from './api-groups';
import type { Configuration } from './build-request';

const configuration: Configuration = { accessToken: Promise.resolve('token') };
const v1 = groups.V1ApiParamCreator(configuration);
const v3 = groups.V3ApiParamCreator(configuration);
const fhir1 = groups.FHIRR4V1ApiParamCreator(configuration);
const fhir2 = groups.FHIRR4V2ApiParamCreator(configuration);

test('every group offers its operations', () => {
  const creators = Object.entries(groups).filter(([name]) => name.endsWith('ParamCreator'));
  const sizes = creators.map(([name, create]) => [
    name.replace('ParamCreator', ''),
    Object.keys(Object(create)()).length,
  ]);
  expect(Object.fromEntries(sizes)).toEqual({
    ApiApi: 34,
    ClientApi: 16,
    EligibilityApi: 1,
    FHIRV4Api: 5,
    JobsApi: 12,
    FHIRR4V1Api: 53,
    FHIRR4V2Api: 50,
    K8sApi: 2,
    V0Api: 4,
    V1Api: 63,
    V2Api: 6,
    V3Api: 3,
  });
});

test.each([
  [
    'GET /intake/v1/slots?reason=acute&reason=follow+up&state=&periodStart=10%3A30&periodEnd=it%27s+%C3%A9*',
    () => v1.getIntakeSlots(['acute', 'follow up'], '', '10:30', "it's é*"),
  ],
  [
    'GET /intake/v1/appointments?caseId=c&status=booked&status=noshow&patientId=p&follow-up=false',
    () => v1.getIntakeAppointments(['c'], [undefined], ['booked', 'noshow'], [], 'p', false),
  ],
  ['GET /intake/v1/appointments/a%2Fb%20c', () => v1.getIntakeAppointment('a/b c')],
  ['GET /api/v1/patients?zelk5cId=0', () => v1.getApiPatients(null, 0)],
  ['GET /patient/v1', () => v1.getPatient()],
  ['DELETE /api/v3/patients/p/identifiers?id=1&id=2', () => v3.deleteApiV3PatientIdentifiers('p', [1, 2])],
  ['GET /fhir-r4/v1/allergies?patientId=p&encounterId=e', () => fhir1.getFHIRR4V1Allergies('p', undefined, 'e', '')],
  [
    'GET /fhir-r4/v2/AllergyIntolerance?patient=p&zelkUserId=u&encounter=e&clinicalStatus=active&client=c&hash=h',
    () => fhir2.getFHIRR4V2Allergies('p', 'u', 'e', ['active'], 'c', 'h'),
  ],
  ['PUT /fhir-r4/v2/Procedure/1', () => fhir2.putFHIRR4V2Procedure(1, {})],
])('%s', async (expected, build) => {
  const { url, options } = await build();
  expect(`${options.method} ${url}`).toBe(expected);
});

test.each([
  ['state .* getIntakeSlots', () => v1.getIntakeSlots([], undefined, '', '')],
  ['authorization .* getMember', () => v1.getMember()],
  ['partialIFHIRProcedure .* patchFHIRR4V1Procedure', () => fhir1.patchFHIRR4V1Procedure('1', null)],
  [
    'id of postIntakeAppointmentReschedule',
    () => v1.postIntakeAppointmentReschedule('..', { resourceType: 'Appointment' }),
  ],
])('refused before sending: %s', (message, build) => expect(build()).rejects.toThrow(new RegExp(message)));

const BEARER = { Authorization: 'Bearer token' };
const JSON_TYPE = { 'Content-Type': 'application/json' };

test.each([
  ['a body', () => v1.patchPatient({ a: 1 }), { ...BEARER, ...JSON_TYPE }, '{"a":1}'],
  ['a body that is text', () => v1.patchPatient('a'), { ...BEARER, ...JSON_TYPE }, 'a'],
  ['a search without its body', () => fhir2.postFHIRR4V2Search(), { ...BEARER, ...JSON_TYPE }, '{}'],
  ['a POST that has none', () => v1.postApiEncounterCall('1'), BEARER, undefined],
  ['a probe', () => groups.K8sApiParamCreator(configuration).isHealthy(), {}, undefined],
  ['the caller’s authorization', () => v1.getMember('own', 'leo'), { Authorization: 'own' }, undefined],
  [
    'a header in another spelling',
    () => v1.getCurrent({ headers: { authorization: 'x' } }),
    { authorization: 'x' },
    undefined,
  ],
])('headers and body of %s', async (_, build, headers, data) => {
  const { options } = await build();
  expect([options.headers, options.data]).toEqual([headers, data]);
});

test('the class, the factory and the functions send the same, with the token of the moment', async () => {
  const sent: string[] = [];
  const client = axios.create({
    adapter: async (config: InternalAxiosRequestConfig) => {
      sent.push(`${config.url} ${config.headers.Authorization} ${config.timeout}`);
      return { config, data: {}, headers: {}, status: 204, statusText: '' };
    },
  });
  let tokens = 0;
  const changing: Configuration = {
    baseOptions: { timeout: 5 },
    get accessToken() {
      tokens += 1;
      return `t${tokens}`;
    },
  };
  const api = new groups.V2Api(changing, 'https://a', client);
  await api.getCareTeams();
  await api.getCareTeams({ timeout: 7 });
  await groups.V2ApiFactory(changing, 'https://a', client).getCareTeams();
  await (await groups.V2ApiFp(changing).getCareTeams())(client, 'https://a');
  const url = 'https://a/patient/v2/care-teams';
  expect(sent).toEqual([`${url} Bearer t1 5`, `${url} Bearer t2 7`, `${url} Bearer t3 5`, `${url} Bearer t4 5`]);
});
