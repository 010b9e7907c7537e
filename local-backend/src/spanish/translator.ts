import { accountById } from '../people/accounts';
import { inSpanish } from './in-spanish';

/** For whoever reads this language: "es-US". */
export function translator(locale = ''): (text: string) => string {
  return locale.startsWith('es') ? (text) => inSpanish(text) : (text) => text;
}

/** For what reaches somebody without a request. */
export function translatorFor(ownerId: string): (text: string) => string {
  return translator(accountById(ownerId)?.user.settings.locale);
}

/** A search looks for the words that its asker reads. */
export function inLanguage<Entry extends { name: string }>(entries: Entry[], locale: string | undefined): Entry[] {
  const translate = translator(locale);
  return entries.map((entry) => ({ ...entry, name: translate(entry.name) }));
}
