import { inSpanish } from '../../spanish/in-spanish';
import { mapTexts } from '../../spanish/map-texts';
import type { ContentRecord } from './content-entry';

/** The entry with the Spanish of its words, in lists and drawings too. Fields that have their own keep it. */
export function withSpanish(record: ContentRecord): ContentRecord {
  const fields = Object.entries(record.fields).map(([name, value]) => {
    const spanish = mapTexts(value['en-US'], (text) => inSpanish(text));
    const isNew = !('es-US' in value) && JSON.stringify(spanish) !== JSON.stringify(value['en-US']);
    return [name, isNew ? { ...value, 'es-US': spanish } : value];
  });
  return { ...record, fields: Object.fromEntries(fields) };
}
