import { matchLocale } from '#/utils/src/locale/match-locale';
import { DEFAULT_LOCALE, fallbackLocalesMap } from './localise';

/** The languages that members can choose, in the picker's order. */
export const locales = ['en-US', 'es-US'];

/** The content's locale for any wanted one: of the same language, else the language that it borrows from, else English. */
export function resolveLocale(wanted: string): string {
  return matchLocale(locales, wanted) ?? fallbackLocalesMap[wanted] ?? DEFAULT_LOCALE;
}
