import type { RuntimeKey } from '#/services/src/contracts/content';
import { runtimeKey } from '#/services/src/runtime-key';
import { setDateLocale } from '#/utils/src/locale/set-date-locale';
import type { StoredLanguage } from '#/utils/src/locale/stored-language';
import { drelmContentful } from '../contentful/content-store';
import { locales } from '../contentful/resolve-locale';

export interface LocaleOption {
  /** A content key. */
  label: RuntimeKey;
  value: string;
}

export const defaultLocaleOption: LocaleOption = { label: getLocaleLabel('en-US'), value: 'en-US' };

/** The language of every text and date from now on; what is missing stays as it is. */
export function setLanguage({ locale, gender }: StoredLanguage): void {
  if (locale) {
    drelmContentful.locale = locale;
    setDateLocale(locale);
  }
  if (gender) drelmContentful.gender = gender;
}

/** For pickers, in the content's order. */
export function getSupportedLocales(): LocaleOption[] {
  return locales.map((locale) => ({ label: getLocaleLabel(locale), value: locale }));
}

export function getLocaleLabel(locale: string): RuntimeKey {
  return runtimeKey(`locales.${locale}`);
}
