/*
 * Checks the headers against a real local backend, with the device, the flags and some container
 * services faked. The module under test keeps the region, its first lookup and the device
 * description for the whole run, so the tests share that state and their order matters: the region
 * test has to make the very first request.
 */
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { until } from '#/testing/src/until';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { setStoredLanguage } from '#/utils/src/locale/stored-language';
import { faults } from '../../../../local-backend/src/core/faults';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { setContext } from '../analytics/background/analytics-context';
import { analyticsSession } from '../analytics/background/analytics-session';
import { setStore } from '../store/store-holder';
import { getHeaders } from './get-headers';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
provideService(Ids.Analytics, { shouldOverrideGeo: async () => false });
provideService(Ids.ChatExternals, { notifyException: jest.fn() });

// `getHeaders` takes nothing but `chatsNew` from the state, so a bare object with `getState` will
// do as the store.
setStore(Object.assign(Object.create(null), { getState: () => ({ chatsNew: {} }) }));

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

beforeAll(async () => {
  // Has to come before the first `getHeaders`, which keeps the description for the run. That is
  // why the second test still reads this carrier after `afterEach` has reset the device.
  fakeDevice.carrier = 'Vantel';
  backend = await serveOnFreePort();
  configuration.set('ZELK_LAMBDAS_URL', `${backend.url}/lambdas`);
});
afterAll(() => backend.close());
afterEach(() => fakeDevice.reset());

/**
 * A missing or empty header gives null instead of a parse error.
 */
const read = (header = '') => JSON.parse(Buffer.from(header, 'base64').toString() || 'null');
const region = (answer: { status: number; body?: unknown; delay?: number }) => {
  faults.current = [{ path: '/lambdas/api/v1/region/by-ip', ...answer }];
};

test('only the first request waits for a region that can not be had, and the next one that can is sent', async () => {
  region({ status: 503 });
  expect((await getHeaders())['device-geo-location']).toBe('');

  // The first lookup has already settled, so this call returns the empty region at once while its
  // own lookup is still delayed.
  region({ status: 200, body: { country: 'US', region: 'MA' }, delay: 100 });
  expect((await getHeaders())['device-geo-location']).toBe('');
  let known: unknown;
  await until(async () => {
    known = read((await getHeaders())['device-geo-location']);
    return known;
  });
  expect(known).toEqual({ country: 'US', region: 'MA' });
});

test('the headers follow the language, the place in the app and the flag', async () => {
  const first = await getHeaders();
  expect(first).toMatchObject({
    locale: 'en-US',
    context: 'global',
    'is-bot': 'false',
    'is-first-launch': 'true',
    'api-version': '2',
    os: 'ios',
  });
  expect(first.sessionId).toBe(analyticsSession.get().id);
  expect(read(first['device-data'])).toMatchObject({ 'device-model': 'iPhone 16', 'device-network-carrier': 'Vantel' });

  // Language, context and flag are read anew for each call, so the second set of headers shows all
  // three changes.
  await setStoredLanguage({ locale: 'es-US' });
  setContext(contextTypes.CHAT);
  fakeFeatureFlagClient.flags['enable-geolocation-header'] = false;
  const second = await getHeaders();
  expect(second).toMatchObject({ locale: 'es-US', 'accept-language': 'es-US', context: 'chat' });
  expect(second).not.toHaveProperty('device-geo-location');
  // The third group is the version digit 1 and the top three of the time's 15 hex digits; the last
  // two groups come from the random UUID.
  expect(second['x-drelm-request-id']).toMatch(/^[\da-f]{8}-[\da-f]{4}-1[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(second['x-drelm-request-id']).not.toBe(first['x-drelm-request-id']);
});

test('a browser keeps its own name', async () => {
  fakeDevice.become({ os: 'web' });
  expect(await getHeaders()).not.toHaveProperty('User-Agent');
});
