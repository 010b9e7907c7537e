import { keyValueStore } from '#/platform/src/key-value-store';
import type { GeoLabel } from '#/utils/src/locale/geo-label';
import type { Geo } from '#/wire/src/users';
import { SUPPORTED_LOCATIONS } from './supported-locations';

export const OVERRIDE_GEO = '@@DRELM/OVERRIDE_GEO';
export const GEO_LOCATION_OVERRIDE = '@@DRELM/GEO_LOCATION_OVERRIDE';

/** Whether a tester's place stands in for the phone's. */
export async function shouldOverrideGeo(): Promise<boolean> {
  return JSON.parse((await keyValueStore.getItem(OVERRIDE_GEO)) || 'false');
}

export async function getStoredGeo(): Promise<GeoLabel | undefined> {
  const label = await keyValueStore.getItem(GEO_LOCATION_OVERRIDE);
  return label ? JSON.parse(label) : undefined;
}

export async function getGeoOverride(): Promise<Geo> {
  return SUPPORTED_LOCATIONS[(await getStoredGeo()) ?? 'US'] ?? SUPPORTED_LOCATIONS.US;
}

export async function storeGeoOverride(shouldOverride: boolean, label: GeoLabel): Promise<void> {
  await keyValueStore.setItem(GEO_LOCATION_OVERRIDE, JSON.stringify(label));
  await keyValueStore.setItem(OVERRIDE_GEO, JSON.stringify(shouldOverride));
}
