import { buildConfiguration } from '#/platform/src/configuration/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { faults } from '../../../../local-backend/src/core/faults';
import { requestLog } from '../../../../local-backend/src/core/request-log';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { getGeoLocation } from './get-geo-location';
import { israeliPhone } from './israeli-phone';
import { matchLocale, matchLocaleToGeo } from './match-locale';
import { getStoredLanguage, LANGUAGE, setStoredLanguage } from './stored-language';

test.each([
  [['en-US', 'es'], 'es-MX', 'es'],
  [['en-US', 'es-US'], 'es-MX', 'es-US'],
  [['es-US', 'es-MX'], 'es-MX', 'es-MX'],
  [['en-US', 'es-US'], 'he-IL', undefined],
])('of %p, %s is served by %p', (available, wanted, matched) => {
  expect(matchLocale(available, wanted)).toBe(matched);
});

test.each([
  ['HN', 'es-HN'],
  ['US', 'en-US'],
])('somebody in %s starts in %s', (country, locale) => {
  expect(matchLocaleToGeo({ country })).toBe(locale);
});

test('a damaged language record counts as none', async () => {
  await setStoredLanguage({ locale: 'es-US', gender: 'female' });
  await expect(getStoredLanguage()).resolves.toEqual({ locale: 'es-US', gender: 'female' });
  fakeKeyValueStore.items.set(LANGUAGE, '{"locale":');
  await expect(getStoredLanguage()).resolves.toBeNull();
  fakeKeyValueStore.items.set(LANGUAGE, '{"locale":7,"gender":"female"}');
  await expect(getStoredLanguage()).resolves.toEqual({ gender: 'female' });
});

describe('the region', () => {
  const path = '/lambdas/api/v1/region/by-ip';
  const notifyException = jest.fn();
  let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

  beforeAll(async () => {
    backend = await serveOnFreePort();
    buildConfiguration.ZELK_LAMBDAS_URL = `${backend.url}/lambdas`;
    Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
    provideService(Ids.Analytics, { shouldOverrideGeo: async () => false });
    provideService(Ids.ChatExternals, { notifyException });
  });
  afterAll(() => backend.close());

  test('is asked for once, and again only after a failure', async () => {
    faults.current.push(
      { path, status: 500, times: 1 },
      { path, status: 200, body: { country: 'ZZ' }, times: 1 },
      { path, status: 200, body: '<html>Sign in to this network</html>', times: 1 },
      { path, status: 200, body: { country: 'IL' }, times: 1 },
    );
    fakeDevice.become({ locale: 'he-IL' });
    await expect(israeliPhone()).resolves.toBe(true);
    fakeDevice.reset();
    await expect(israeliPhone()).resolves.toBe(false);
    await expect(getGeoLocation()).resolves.toBeNull();
    expect(notifyException).toHaveBeenCalledTimes(1);
    await expect(Promise.all([getGeoLocation(), getGeoLocation()])).resolves.toEqual(Array(2).fill({ country: 'IL' }));
    await expect(israeliPhone()).resolves.toBe(true);
    expect(requestLog.current).toHaveLength(4);
  });
});
