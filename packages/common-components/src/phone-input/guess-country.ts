import { isSupportedCountry } from 'libphonenumber-js';
import { device } from '#/platform/src/device';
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
    (await tryGuess('SIM card', () => device.simCountry())) ??
    (await tryGuess('location', async () => (await getGeoLocation())?.country)) ??
    (await tryGuess('region', async () => device.region)) ??
    UNITED_STATES
  );
}

async function tryGuess(source: string, read: () => Promise<string | undefined>): Promise<Country | undefined> {
  try {
    return findCountry(await read());
  } catch (error) {
    log.warn('failed to guess the country', error, { source });
    return undefined;
  }
}

function findCountry(code = ''): Country | undefined {
  const cca2 = code.toUpperCase();
  return isSupportedCountry(cca2) ? { cca2, callingCode: callingCodeOf(cca2) } : undefined;
}
