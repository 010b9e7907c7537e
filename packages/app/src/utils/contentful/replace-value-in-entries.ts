import type { ContentRecord } from '#/platform/src/content-service/types';
import { PartnerType } from '#/wire/src/editions';

const types = new Set(['appStrings', 'pedsAppStrings', 'longAppStrings', 'pedsLongAppStrings', 'appPics']);
const partnerFields = Object.values(PartnerType).map((partner) => `${partner}_value`);

/** Gives texts and pictures the edition's own value, where they have one, and drops those of all editions. */
export function replaceValueInEntries(entries: ContentRecord[], partnerType: string | undefined): ContentRecord[] {
  return entries.map((entry) => replaceValue(entry, partnerType));
}

function replaceValue(entry: ContentRecord, partnerType: string | undefined): ContentRecord {
  if (!types.has(entry.sys.contentType?.sys.id ?? '')) return entry;
  const own = entry.fields[`${partnerType}_value`];
  const fields = Object.entries(entry.fields).filter(([name]) => !partnerFields.includes(name));
  return { ...entry, fields: { ...Object.fromEntries(fields), ...(own?.['en-US'] ? { value: own } : undefined) } };
}
