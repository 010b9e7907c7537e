import { AsYouType, type CountryCode } from 'libphonenumber-js';
import { callingCodeOf } from './countries';

export interface PhoneReading {
  country: CountryCode;
  /** As the field shows it: without the country's dialling code. */
  text: string;
  /** With the dialling code and nothing but digits after it; empty while nothing is typed. */
  number: string;
  isValid: boolean;
}

/** Reads what stands in the field. A text that begins with "+" names its country itself. */
export function readPhone(typed: string, country: CountryCode, isFormatted: boolean): PhoneReading {
  const reader = new AsYouType(country);
  const formatted = reader.input(typed);
  const number = reader.getNumber();
  const own = typed.trim().startsWith('+') ? reader.getCountry() : undefined;
  if (own && number) {
    return { ...readPhone(number.nationalNumber, own, isFormatted), country: own };
  }
  const digits = typed.replace(/\D/g, '');
  return {
    country,
    text: isFormatted ? formatted : typed,
    number: digits && (number?.number ?? callingCodeOf(country) + digits),
    isValid: reader.isValid(),
  };
}

/**
 * Reads a number that the field has given before. One that is only half typed doesn't tell its country yet, but its code
 * stands beside the field.
 */
export function readGivenPhone(number: string, country: CountryCode, isFormatted: boolean): PhoneReading {
  const reading = readPhone(number, country, isFormatted);
  const code = callingCodeOf(country);
  const hasCode = reading.text.startsWith('+') && number.startsWith(code);
  return hasCode ? readPhone(number.slice(code.length), country, isFormatted) : reading;
}

/** Deleting a bracket that the formatting put there means the digit before it; filling in the same number deletes none. */
export function afterDeletion(before: string, typed: string): string {
  const digits = typed.replace(/\D/g, '');
  const isOnlyMark = typed.length === before.length - 1 && digits === before.replace(/\D/g, '');
  return isOnlyMark ? digits.slice(0, -1) : typed;
}
