import { type ContentRecord, entry } from './content-entry';
import type { Text, Texts, Translation } from './texts/text';

/** The entries of the texts: one each, and one more where a text has a form for children. */
export function textEntries(type: 'appStrings' | 'longAppStrings', texts: Texts): ContentRecord[] {
  return Object.entries(texts).flatMap(([key, text]) => {
    const { child, partners, ...value } = formsOf(text);
    const ofPartners = Object.entries<string | Translation>(partners ?? {}).map(([partner, own]) => [
      `${partner}_value`,
      formsOf(own),
    ]);
    const plain = textEntry(type, key, { value, ...Object.fromEntries(ofPartners) });
    return child ? [plain, textEntry(CHILD_TYPES[type], key, { value: formsOf(child) })] : [plain];
  });
}

const CHILD_TYPES = { appStrings: 'pedsAppStrings', longAppStrings: 'pedsLongAppStrings' };

function textEntry(type: string, key: string, fields: Record<string, Translation>): ContentRecord {
  const named = Object.entries(fields);
  return entry(
    type,
    key,
    Object.fromEntries(named.map(([name, { en }]) => [name, en])),
    Object.fromEntries(named.flatMap(([name, { es }]) => (es ? [[name, es]] : []))),
  );
}

function formsOf(text: Text) {
  return typeof text === 'string' ? { en: text } : text;
}
