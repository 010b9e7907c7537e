import { isSupportedCountry } from 'libphonenumber-js';
import { device } from '#/platform/src/device';
import { getCountryBySIM } from '#/utils/src/locale/get-country-by-sim';
import { getGeoLocation } from '#/utils/src/locale/get-geo-location';
import { createLogger } from '#/utils/src/logging/create-logger';
import { callingCodeOf } from '#/zelkui/src/phone-input/countries';
import type { PhoneInputProps } from '#/zelkui/src/phone-input/phone-input';

const log = createLogger('common-components/src/phone-input/guess-country');

type Country = PhoneInputProps['country'];

export const UNITED_STATES: Country = { callingCode: '+1', cca2: 'US' };

/** The country of the person's phone number, as far as the phone and its network tell. Never fails. */
export async function getCountryInfoAsync(): Promise<Country> {
  return (
    (await tryGuess(getCountryBySIM, 'failed to guess carrier')) ??
    (await tryGuess(async () => (await getGeoLocation())?.country, 'failed to check israeli phone')) ??
    (await tryGuess(async () => device.region, 'failed to read the region')) ??
    UNITED_STATES
  );
}

async function tryGuess(read: () => Promise<string | undefined>, failure: string): Promise<Country | undefined> {
  try {
    return findCountry(await read());
  } catch (error) {
    log.warn(failure, error);
    return undefined;
  }
}

function findCountry(code = ''): Country | undefined {
  const cca2 = code.toUpperCase();
  if (isSupportedCountry(cca2)) return { cca2, callingCode: callingCodeOf(cca2) };
  if (cca2.length === 3) log.warn('got unexpected country code', undefined, { code });
  return undefined;
}
