import { getLang } from '../locale/get-lang';
// The Spanish pattern needs one of its plugins.
import './dayjs';

export const DATE_FORMATS: Record<string, string> & { en: string } = {
  en: 'MMMM DD, YYYY',
  es: 'LL',
  he: 'D בMMMM, YYYY',
};

/** The date pattern of the locale's language. */
export function getDateFormat(locale: string | undefined): string {
  return DATE_FORMATS[getLang(locale)] ?? DATE_FORMATS.en;
}

export function getTimeFormat(locale: string | undefined): string {
  return getLang(locale) === 'he' ? 'HH:mm' : 'hh:mm A';
}
