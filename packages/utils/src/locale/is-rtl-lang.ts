import { getLang } from './get-lang';

const RTL_LANGUAGES = ['ar', 'fa', 'he', 'iw', 'ur'];

/** Whether the locale's language is written from right to left. */
export function isRtlLang(locale: string): boolean {
  return RTL_LANGUAGES.includes(getLang(locale));
}
