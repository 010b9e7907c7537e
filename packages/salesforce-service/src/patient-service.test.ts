import { type Calls, reads } from '#/http-client/src/test/reads';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { requestLog } from '../../../local-backend/src/core/request-log';
import { resetAll } from '../../../local-backend/src/core/seeded';
import { issuePair } from '../../../local-backend/src/people/tokens';
import { serveOnFreePort } from '../../../local-backend/src/serve-on-free-port';
import { getClientFHIRR4Api, getClientV1Api, getClientV2Api } from './api-objects';
import { initSalesforceClient } from './client';
import { getApiRequestOptions, getEpicSyncProgressUrl } from './epic-sync-progress';
import { patientService } from './patient-service';

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

beforeAll(async () => {
  await expect(patientService.getIdentifiers()).rejects.toThrow(
    'API Salesforce service client should be initialized before access',
  );
  expect(getClientV1Api).toThrow('should be initialized');
  expect(getClientFHIRR4Api).toThrow('should be initialized');
  backend = await serveOnFreePort();
  const baseUrl = `${backend.url}/patient`;
  const { access_token } = await issuePair('ana', 'drelm_app', 'main');
  const tokenProvider = { getToken: async () => access_token, refresh: async () => new Error('not needed') };
  configuration.set('ZELK_SALESFORCE_SERVICE_URL', baseUrl);
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  Container.registerProvider(Ids.TokenProvider, () => tokenProvider);
  initSalesforceClient({ baseUrl, tokenProvider });
});
afterAll(() => backend.close());
beforeEach(resetAll);

const startSync = async () => (await patientService.initalizeEpicSync()).data.id;

const calls: Calls<typeof patientService> = {
  getUserPatientProfile: async () =>
    expect((await patientService.getUserPatientProfile()).data.personBirthdate).toBe('1987-03-04'),
  updateUserPatientProfile: async () =>
    expect(await patientService.updateUserPatientProfile({ emergencyName: 'Luis' })).toMatchObject({ status: 200 }),
  getMemberPatientProfile: () => reads(patientService.getMemberPatientProfile('leo'), 'data'),
  updateMemberPatientProfile: async () => {
    await patientService.updateMemberPatientProfile({ hieOptOut: true }, 'leo');
    expect((await patientService.getMemberPatientProfile('leo')).data.hieOptOut).toBe(true);
  },
  getPatientCarePlanV2: () => reads(patientService.getPatientCarePlanV2(), 'data'),
  getIdentifiers: () => reads(patientService.getIdentifiers(), 'data'),
  postIdentifiers: () => patientService.postIdentifiers([{ system: 'Government ID', value: 'S123' }]),
  initalizeEpicSync: async () => expect(await startSync()).toEqual(expect.any(String)),
  getEpicSyncStatus: async () =>
    expect((await patientService.getEpicSyncStatus(await startSync())).data.status).toBe('inProgress'),
};

const v1 = () => getClientV1Api();
const inDays = (days: number) => new Date(Date.now() + days * 24 * 60 * 60 * 1000).toISOString();

async function book(): Promise<string> {
  const { data } = await v1().getIntakeSlots(['acute', 'follow up'], 'MA', inDays(0), inDays(5), 'ana');
  const slots = data.entry?.map(({ resource }) => resource).filter((resource) => resource.resourceType === 'Slot');
  const contained = slots?.slice(-1).map((slot) => ({ ...slot, id: '1' }));
  return (await v1().postIntakeAppointment({ resourceType: 'Appointment', status: 'booked', contained })).data.id;
}

const v1Calls: Partial<Calls<ReturnType<typeof getClientV1Api>>> = {
  getIntakeSlots: async () => {
    await book();
    const slots = requestLog.current.find(({ path }) => path.endsWith('/slots'));
    expect(slots?.query).toMatchObject({ reason: ['acute', 'follow up'], state: ['MA'], patientId: ['ana'] });
  },
  postIntakeAppointment: async () => expect(await book()).toEqual(expect.any(String)),
  getIntakeAppointments: async () => {
    const id = await book();
    const { data } = await v1().getIntakeAppointments([], [], ['booked', 'checked-in'], [], 'ana');
    expect(data.entry?.map(({ resource }) => resource.id)).toContain(id);
    expect(requestLog.current.at(-1)?.query).toEqual({ status: ['booked', 'checked-in'], patientId: ['ana'] });
  },
  getIntakeAppointment: async () => expect((await v1().getIntakeAppointment(await book())).data.status).toBe('booked'),
  patchIntakeAppointment: async () =>
    expect(
      (await v1().patchIntakeAppointment(await book(), { resourceType: 'Appointment', status: 'cancelled' }, 'ana'))
        .data.status,
    ).toBe('cancelled'),
  postIntakeAppointmentReschedule: async () => {
    const old = await book();
    const { data } = await v1().getIntakeAppointment(old);
    expect((await v1().postIntakeAppointmentReschedule(old, data)).data.id).not.toBe(old);
  },
  getPatient: async () =>
    expect((await v1().getPatient(['preVisitCheckStatus'])).data.preVisitCheckStatus).toBe('Completed'),
  getCurrent: async () => expect((await v1().getCurrent()).data.totalWaitTimeLowerBound).toEqual(expect.any(Number)),
  getPatientCaseTimeslots: async () =>
    expect((await v1().getPatientCaseTimeslots('case-visit-today')).data.pcpName).toBe('Dr. Nina Patel'),
  postPatientCaseAppointment: async () => {
    const { slots } = (await v1().getPatientCaseTimeslots('case-visit-today')).data;
    const [wanted] = slots?.ctm ?? [];
    if (!wanted) throw new Error('Nothing is free');
    await v1().postPatientCaseAppointment('case-visit-today', wanted);
  },
};

const v2Calls: Partial<Calls<ReturnType<typeof getClientV2Api>>> = {
  getPatientCarePlansV2: async () =>
    expect((await getClientV2Api().getPatientCarePlansV2('ana')).data.cases?.records).toHaveLength(1),
  getCareTeams: async () =>
    expect((await getClientV2Api().getCareTeams()).data.contained?.[0]?.resourceType).toBe('Practitioner'),
};

test.each(Object.entries({ ...calls, ...v1Calls, ...v2Calls }))('%s', (_, call) => call());

test('the progress of an import streams with the bare token', async () => {
  const job = await startSync();
  const address = getEpicSyncProgressUrl(job, 'leo');
  const stream = new AbortController();
  const response = await fetch(address, { ...(await getApiRequestOptions()), signal: stream.signal });
  const { value } = (await response.body?.getReader().read()) ?? {};
  stream.abort();
  expect(new TextDecoder().decode(value)).toContain('"total":24,"status":"inProgress"');
  expect(getEpicSyncProgressUrl(job, 'a b')).toContain(
    'patientId=a%20b&steps=allergy&steps=condition-history&steps=medication-statement',
  );
});
