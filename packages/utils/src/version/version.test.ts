import { fakeDevice } from '#/platform/src/device/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { isProdEnvironment } from '../configuration/environment';
import { getCustomUserAgent } from './custom-user-agent';
import { getLastStoredVersion, setLastStoredVersion } from './version';

afterEach(() => {
  fakeDevice.reset();
  fakeKeyValueStore.reset();
});

test('a first run has no stored version', async () => {
  await expect(getLastStoredVersion()).resolves.toBeNull();
  await setLastStoredVersion('5.12.0');
  await expect(getLastStoredVersion()).resolves.toBe('5.12.0');
});

test('the user agent names the API level on Android alone', () => {
  fakeDevice.become({ appName: 'Clinic', appVersion: '5.2.0' });
  expect(getCustomUserAgent()).toMatch(/^Clinic\/5\.2\.0 iPhone 16 iOS\/18\.5 ReactNative\/\d+\.\d+\.\d+$/);
  fakeDevice.become({ os: 'android', osName: 'Android', osVersion: '14', model: 'Pixel 7', apiLevel: 34 });
  expect(getCustomUserAgent()).toContain('Clinic/5.2.0 Pixel 7(34) Android/14 ReactNative/');
});

test.each([
  ['wendril-production', true],
  ['Production', false],
  ['staging', false],
  [undefined, false],
])('%p is a production environment: %p', (environment, expected) => {
  expect(isProdEnvironment(environment)).toBe(expected);
});
