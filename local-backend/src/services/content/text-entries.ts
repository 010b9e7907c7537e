import { type ContentRecord, entry } from './content-entry';
import type { Text, Texts } from './texts/text';

/** The entries of the texts: one each, and one more where a text has a form for children. */
export function textEntries(type: 'appStrings' | 'longAppStrings', texts: Texts): ContentRecord[] {
  return Object.entries(texts).flatMap(([key, text]) => {
    const { en, es, child, partners = {} } = formsOf(text);
    const ofPartners = Object.entries(partners).map(([partner, value]) => [`${partner}_value`, value]);
    const plain = entry(type, key, { value: en, ...Object.fromEntries(ofPartners) }, es ? { value: es } : {});
    if (!child) return [plain];
    const ofChild = typeof child === 'string' ? { en: child } : child;
    return [plain, entry(CHILD_TYPES[type], key, { value: ofChild.en }, 'es' in ofChild ? { value: ofChild.es } : {})];
  });
}

const CHILD_TYPES = { appStrings: 'pedsAppStrings', longAppStrings: 'pedsLongAppStrings' };

function formsOf(text: Text) {
  return typeof text === 'string' ? { en: text } : text;
}
