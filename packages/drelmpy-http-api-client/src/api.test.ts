import type { Calls } from '#/http-client/src/test/reads';
import { resetAll } from '../../../local-backend/src/core/seeded';
import { issuePair } from '../../../local-backend/src/people/tokens';
import { serveOnFreePort } from '../../../local-backend/src/serve-on-free-port';
import { api } from './api';
import { init } from './client';
import { addressesCalls } from './test/addresses-calls';
import { chatsCalls, footersCalls } from './test/chats-calls';
import { healthRecordsCalls } from './test/health-records-calls';
import { homeCalls } from './test/home-calls';
import { paymentsCalls } from './test/payments-calls';
import { questionnairesCalls } from './test/questionnaires-calls';
import { searchCalls } from './test/search-calls';
import { treatmentPlansCalls } from './test/treatment-plans-calls';
import { membersCalls, usersCalls } from './test/users-calls';
import { visitsCalls } from './test/visits-calls';

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

beforeAll(async () => {
  await expect(api.getUser()).rejects.toThrow('API client should be initialized before access');
  backend = await serveOnFreePort();
  const { access_token } = await issuePair('ana', 'drelm_app', 'main');
  const tokenProvider = { getToken: async () => access_token, refresh: async () => new Error('not needed') };
  init({ baseUrl: `${backend.url}/main`, tokenProvider }, { isBot: false, locale: 'en-US', os: 'ios' });
});
afterAll(() => backend.close());
beforeEach(resetAll);

const calls: Calls<typeof api> = {
  ...addressesCalls,
  ...chatsCalls,
  ...footersCalls,
  ...healthRecordsCalls,
  ...homeCalls,
  ...membersCalls,
  ...paymentsCalls,
  ...questionnairesCalls,
  ...searchCalls,
  ...treatmentPlansCalls,
  ...usersCalls,
  ...visitsCalls,
};

test.each(Object.entries(calls))('%s', (_, call) => call());
