import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { GEO_LOCATION_OVERRIDE, getGeoOverride, OVERRIDE_GEO, shouldOverrideGeo } from './geo-override';

test.each([
  [undefined, 'Boise'],
  ['"BR"', 'Rio de Janeiro'],
  ['"XX"', 'Boise'],
])('the stored place %s is %s', async (stored, city) => {
  await expect(shouldOverrideGeo()).resolves.toBe(stored !== undefined);
  fakeKeyValueStore.items.set(OVERRIDE_GEO, 'true');
  if (stored) fakeKeyValueStore.items.set(GEO_LOCATION_OVERRIDE, stored);
  await expect(getGeoOverride()).resolves.toMatchObject({ city });
});
