import { fakeKeyValueStore, keyValueStore } from '#/platform/src/key-value-store/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { initStableIdentifiers, usesStableIdentifiers } from './stable-identifiers';

const KEY = 'UseE2EStableIdentifiers';
const SWITCHES = ['ENABLE_ACCESSIBILITY_IDS', 'ZELK_E2E', 'ZELK_EXTERNAL_E2E'];

Container.registerProvider(Ids.AsyncStorage, () => keyValueStore);

test.each([
  ['no switch', undefined, false],
  ['no switch', 'true', true],
  ['ZELK_EXTERNAL_E2E', undefined, true],
  ['ZELK_E2E', 'false', false],
  ['ENABLE_ACCESSIBILITY_IDS', 'false', true],
])('a build with %s that finds %s stored has stable identifiers: %s', async (on, stored, expected) => {
  for (const name of SWITCHES) configuration.set(name, String(name === on));
  fakeKeyValueStore.items.clear();
  if (stored) fakeKeyValueStore.items.set(KEY, stored);
  await initStableIdentifiers();
  expect(usesStableIdentifiers()).toBe(expected);
  expect(fakeKeyValueStore.items.get(KEY)).toBe(String(expected));
});
