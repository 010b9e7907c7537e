import axios from 'axios';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { Geo } from '#/wire/src/users';

const logger = createLogger('utils/src/locale/fetch-geo');

// Every request of the app waits for the region, which is only a help.
const TIME_OUT = 4_000;

/** Region of the phone's address on the internet; fails where it isn't known. The service gets no header and no token. */
export async function fetchGeo(): Promise<Geo> {
  const geo = await requestGeo();
  // A public network may answer with its sign-in page.
  if (!geo?.country || geo.country === 'ZZ') throw new Error('failed to get GeoLocation');
  return geo;
}

async function requestGeo(): Promise<Geo | undefined> {
  try {
    const baseURL = Container.getInstance(Ids.Vezodadev).getLambdasUrl();
    const { data } = await axios.get<Geo | undefined>('/api/v1/region/by-ip', { baseURL, timeout: TIME_OUT });
    return data;
  } catch (error) {
    logger.warn('failed to fetch geo', error);
    Container.getInstance(Ids.ChatExternals).notifyException({
      error,
      errorClass: 'fetch-geo',
      errorMessage: 'failed to fetch geo',
      context: 'utils/src/locale/fetch-geo',
    });
    return undefined;
  }
}
