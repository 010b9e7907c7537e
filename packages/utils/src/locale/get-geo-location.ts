import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { Geo } from '#/wire/src/users';
import { fetchGeo } from './fetch-geo';

let region: Promise<Geo> | undefined;

/** The region, asked for once a run; nothing where it isn't known, and the next call asks again. */
export async function getGeoLocation(): Promise<Geo | null> {
  region ??= findRegion();
  const asked = region;
  try {
    return await asked;
  } catch {
    if (region === asked) region = undefined;
    return null;
  }
}

async function findRegion(): Promise<Geo> {
  const analytics = Container.getInstance(Ids.Analytics);
  return (await analytics.shouldOverrideGeo()) ? analytics.getGeoOverride() : fetchGeo();
}
