import { countries as countryRecords, type TCountryCode } from 'countries-list';
import { type CountryCode, getCountries, getCountryCallingCode } from 'libphonenumber-js';

export interface PhoneCountry {
  /** Two letters, such as "US". */
  cca2: CountryCode;
  /** Such as "+1". */
  callingCode: string;
  name: string;
}

export type CountryNames = 'eng' | 'isr' | 'spa';

const LOCALES: Record<CountryNames, string> = { eng: 'en', isr: 'he', spa: 'es' };

/** The countries that have phone numbers, by name. */
export function listCountries(language: CountryNames): PhoneCountry[] {
  const nameOf = countryNames(language);
  return getCountries()
    .filter(isListed)
    .map((cca2) => ({ cca2, callingCode: callingCodeOf(cca2), name: nameOf(cca2) }))
    .sort((a, b) => a.name.localeCompare(b.name, LOCALES[language]));
}

export function countryNames(language: CountryNames): (cca2: CountryCode) => string {
  // Some phones know no names of countries in other languages.
  const names = 'DisplayNames' in Intl ? new Intl.DisplayNames([LOCALES[language]], { type: 'region' }) : undefined;
  return (cca2) => names?.of(cca2) ?? (isListed(cca2) ? countryRecords[cca2].name : cca2);
}

export function callingCodeOf(cca2: CountryCode): string {
  return `+${getCountryCallingCode(cca2)}`;
}

function isListed(code: string): code is CountryCode & TCountryCode {
  return code in countryRecords;
}
