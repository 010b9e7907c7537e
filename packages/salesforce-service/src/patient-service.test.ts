import { type Calls, reads } from '#/http-client/src/test/reads';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { resetAll } from '../../../local-backend/src/core/seeded';
import { issuePair } from '../../../local-backend/src/people/tokens';
import { serveOnFreePort } from '../../../local-backend/src/serve-on-free-port';
import { initSalesforceClient } from './client';
import { getApiRequestOptions, getEpicSyncProgressUrl } from './epic-sync-progress';
import { patientService } from './patient-service';

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

beforeAll(async () => {
  await expect(patientService.getIdentifiers()).rejects.toThrow(
    'API Salesforce service client should be initialized before access',
  );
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

test.each(Object.entries(calls))('%s', (_, call) => call());

test('the progress of an import streams with the bare token', async () => {
  const address = getEpicSyncProgressUrl(await startSync(), 'a b');
  const stream = new AbortController();
  const response = await fetch(address, { ...(await getApiRequestOptions()), signal: stream.signal });
  const { value } = (await response.body?.getReader().read()) ?? {};
  stream.abort();
  expect(new TextDecoder().decode(value)).toContain('"processed":1,"total":24');
  expect(address).toContain('patientId=a%20b&steps=allergy&steps=condition-history&steps=medication-statement');
});
