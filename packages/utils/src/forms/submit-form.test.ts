import { api } from '#/drelmpy-http-api-client/src/api';
import { init } from '#/drelmpy-http-api-client/src/client';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { provideContent } from '#/services/src/testing/provide-content';
import { until } from '#/testing/src/until';
import { faults } from '../../../../local-backend/src/core/faults';
import { resetAll } from '../../../../local-backend/src/core/seeded';
import { issuePair } from '../../../../local-backend/src/people/tokens';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { CancelledError } from '../async/cancelled-error';
import { settleOnce } from '../async/settle-once';
import { submitForm } from './submit-form';
import { transformPatientFields } from './transform-patient-fields';

const PATH = '/main/api/v2/zelk4c/patients';

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

beforeAll(async () => {
  provideContent();
  backend = await serveOnFreePort();
  const { access_token } = await issuePair('ana', 'drelm_app', 'main');
  const tokenProvider = { getToken: async () => access_token, refresh: async () => undefined };
  init({ baseUrl: `${backend.url}/main`, tokenProvider }, { isBot: false, locale: 'en-US', os: 'ios' });
});
afterAll(() => backend.close());
beforeEach(() => {
  resetAll();
  fakeAlerts.reset();
});

const alertShown = () => until(() => fakeAlerts.open.length > 0);

test('the member may try again until the record is written, which then reads as it was typed', async () => {
  faults.current.push({ path: PATH, method: 'PUT', status: 500, times: 2 });
  const { _id } = await api.getUser();
  const submitted = submitForm(_id, { firstName: ' Zoë ', dob: new Date(1987, 2, 4), city: 'Austin' });
  await alertShown();
  fakeAlerts.press('Try again');
  await alertShown();
  fakeAlerts.dismiss();
  fakeAlerts.press('Try again');
  await submitted;
  const patient = transformPatientFields(await api.getPatientsAuthorized());
  expect(patient).toMatchObject({ firstName: 'Zoë', dob: new Date(1987, 2, 4), city: 'Austin', phoneIsValid: true });
});

test('giving up rejects without an error', async () => {
  faults.current.push({ path: PATH, status: 500 });
  const submitted = submitForm('user-1', {});
  await alertShown();
  fakeAlerts.press('Cancel');
  await expect(submitted).rejects.toBeUndefined();
});

test('a screen that has gone hears nothing more', async () => {
  const settled = jest.fn();
  const answered = settleOnce<void>();
  const gone = async <Result>(promise: Promise<Result>): Promise<Result> => {
    await promise;
    answered.resolve();
    throw new CancelledError();
  };
  submitForm('user-1', {}, gone).then(settled, settled);
  await answered.promise;
  await new Promise(setImmediate);
  expect(settled).not.toHaveBeenCalled();
  expect(fakeAlerts.open).toEqual([]);
});
