import type { Geo } from '#/wire/src/users';
import { getLang } from './get-lang';
import { LOCALES, type Locale } from './locales';

/** The wanted locale when there is one, else its bare language, else the first of the same language. */
export function matchLocale<Available extends string>(
  available: readonly Available[],
  wanted: string,
): Available | undefined {
  const language = getLang(wanted);
  return (
    available.find((locale) => locale === wanted) ??
    available.find((locale) => locale === language) ??
    available.find((locale) => getLang(locale) === language)
  );
}

const LOCALES_BY_COUNTRY: Record<string, Locale> = {
  IL: LOCALES.HEBREW,
  MX: LOCALES.MEXICAN_SPANISH,
  ID: LOCALES.INDONESIAN,
  BR: LOCALES.PORTUGUESE,
  HN: LOCALES.HONDURAS_SPANISH,
  GT: LOCALES.GUATEMALA_SPANISH,
};

/** The first language of somebody who never chose one. */
export function matchLocaleToGeo(geo: Geo | null | undefined): Locale {
  return LOCALES_BY_COUNTRY[geo?.country ?? ''] ?? LOCALES.ENGLISH;
}
