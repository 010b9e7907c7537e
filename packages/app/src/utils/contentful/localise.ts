import type { ContentRecord } from '#/platform/src/content-service/types';
import type { ContentFields } from '#/services/src/contracts/content';
import { femaleFields } from './female-fields';

export const DEFAULT_LOCALE = 'en-US';

/** Where a language without a text of its own borrows one before it falls back to English. */
export const fallbackLocalesMap: Record<string, string> = {
  'id-ID': 'en-ID',
  'es-MX': 'es-US',
  'es-HN': 'es-MX',
  'es-GT': 'es-MX',
};

/** For entries, whose texts may address women in words of their own. */
export function extractLocaleGenderAware(record: ContentRecord, locale: string, gender: string): ContentFields {
  const type = record.sys.contentType?.sys.id ?? '';
  const counterparts = gender === 'female' ? femaleFields[type] : undefined;
  return extract(record, (name, values) => {
    const forWomen = record.fields[counterparts?.[name] ?? '']?.[locale];
    return isFilled(forWomen) ? forWomen : valueFor(values, locale);
  });
}

/** For assets. */
export function extractLocaleGenderNeutral(record: ContentRecord, locale: string): ContentFields {
  return extract(record, (_, values) => valueFor(values, locale));
}

/** A value by locale in the wanted one or, where that has none, in the nearest. */
export function valueFor(values: Record<string, unknown>, locale: string): unknown {
  return isFilled(values[locale]) ? values[locale] : getFallbackField(values, locale);
}

function getFallbackField(values: Record<string, unknown>, locale: string): unknown {
  const next = fallbackLocalesMap[locale];
  return next ? valueFor(values, next) : values[DEFAULT_LOCALE];
}

function extract(
  { sys, fields }: ContentRecord,
  choose: (name: string, values: Record<string, unknown>) => unknown,
): ContentFields {
  const chosen = Object.entries(fields).map(([name, values]) => [
    name,
    isRecord(values) ? choose(name, values) : values,
  ]);
  return { ...Object.fromEntries(chosen), sys };
}

const isFilled = (value: unknown) => value !== undefined && value !== null && value !== '';

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
