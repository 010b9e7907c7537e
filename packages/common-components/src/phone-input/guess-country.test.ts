import { device } from '#/platform/src/device';
import { fakeDevice } from '#/platform/src/device/fake';
import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { getCountryInfoAsync } from './guess-country';

jest.mock('#/utils/src/locale/get-geo-location');

afterEach(() => fakeDevice.reset());

test.each([
  ['the SIM card', 'il', 'MX', 'FR', { cca2: 'IL', callingCode: '+972' }],
  ['the location', undefined, 'MX', 'FR', { cca2: 'MX', callingCode: '+52' }],
  ['the region setting', 'ISR', 'ZZ', 'FR', { cca2: 'FR', callingCode: '+33' }],
  ['nothing', undefined, undefined, undefined, { cca2: 'US', callingCode: '+1' }],
])('guesses by %s', async (_, sim, country, region, expected) => {
  fakeDevice.simCountry = sim;
  fakeDevice.become({ region });
  jest.mocked(getGeoLocation).mockResolvedValue(country ? { country, region: '', city: '', lat: 0, lon: 0 } : null);
  await expect(getCountryInfoAsync()).resolves.toEqual(expected);
});

test('a phone that keeps its SIM card to itself is no obstacle', async () => {
  jest.spyOn(device, 'simCountry').mockRejectedValue(new Error('no permission'));
  jest.mocked(getGeoLocation).mockResolvedValue(null);
  await expect(getCountryInfoAsync()).resolves.toMatchObject({ cca2: 'US' });
});
