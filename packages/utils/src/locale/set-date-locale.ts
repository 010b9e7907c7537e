import { dayjs } from '../dates/dayjs';
import { matchLocale } from './match-locale';

/** Language of all dates written from now on; returns the one set, English where a language is missing. */
export function setDateLocale(locale: string): string {
  return dayjs.locale(matchLocale(['en', 'es', 'es-mx', 'he', 'id', 'pt-br'], locale.toLowerCase()) ?? 'en');
}
