import { objToBase64String } from '#/http-client/src/obj-to-base64-string';
import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { formatNow } from '#/utils/src/dates/timestamp';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { LOCALES } from '#/utils/src/locale/locales';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';
import { getCustomUserAgent } from '#/utils/src/version/custom-user-agent';
import { getVersion } from '#/utils/src/version/version';
import { getContext } from '../analytics/background/analytics-context';
import { analyticsSession } from '../analytics/background/analytics-session';
import { segment } from '../analytics/segment/segment';
import { isFirstLaunch } from '../store/chats/chats-accessors';
import { getState } from '../store/store-holder';
import { createRequestId } from './create-request-id';

/** What tells every service of the product about the app, the phone and the member's language. */
export async function getHeaders(): Promise<Record<string, string>> {
  const [deviceId, description, region, language] = await Promise.all([
    device.uniqueId(),
    describeDevice(),
    getRegion(),
    getStoredLanguage(),
  ]);
  const locale = language?.locale ?? LOCALES.ENGLISH;
  const headers: Record<string, string> = {
    'x-drelm-timestamp': formatNow(),
    'x-drelm-request-id': createRequestId(),
    sessionId: analyticsSession.get().id,
    deviceId,
    appVersion: getVersion(),
    context: getContext() ?? contextTypes.GLOBAL,
    'is-bot': String(Container.getInstance(Ids.Vezodadev).featureIsBot),
    'api-version': getApiVersion(),
    'Cache-Control': 'no-cache, no-store',
    'is-first-launch': String(isFirstLaunch(getState().chatsNew)),
    platform: 'app',
    'device-data': description,
    locale,
    'accept-language': locale,
    os: device.os,
  };
  if (readFlag('enable-geolocation-header', true)) headers['device-geo-location'] = region;
  // Browsers don't let a page name itself.
  if (device.os !== 'web') headers['User-Agent'] = getCustomUserAgent();
  return headers;
}

function getApiVersion(): string {
  const version = Container.getInstance(Ids.Vezodadev).getApiVersion();
  if (!version)
    throw new Error('ZELK_API_VERSION is not defined. Add it to the configuration and build the app again.');
  return version;
}

let deviceData: Promise<string> | undefined;

/** Put together once a run, though many requests go out at its start: phones have to be asked for some of it. */
function describeDevice(): Promise<string> {
  deviceData ??= segment.getDeviceData().then((data) => objToBase64String(data) ?? '');
  return deviceData;
}

/** Empty until it is known. */
let region = '';
let firstLookup: Promise<void> | undefined;

/** The first requests wait for the region. It is only a help: where it can't be had, later ones don't wait again. */
async function getRegion(): Promise<string> {
  if (!region) {
    const lookup = getGeoLocation().then((found) => {
      region = objToBase64String(found) ?? '';
    });
    firstLookup ??= lookup;
    await firstLookup;
  }
  return region;
}
