import { withBackendAddress } from './backend-address';
import { type ContentRecord, childTypeOf, entryId } from './content-entry';
import { findRecord } from './content-store';

/** Whom the texts are for. */
export interface ContentContext {
  locale?: string;
  is_child?: boolean;
}

/**
 * The content asked for, by type and key: {"appStrings": {"common.close": "Close"}}. Texts come as such, entries of
 * other types as their fields. Unknown keys are left out. `origin` is this backend's address in the request.
 */
export function staticContent(
  contentKeys: Record<string, string[]>,
  context: ContentContext,
  origin: string,
): Record<string, Record<string, unknown>> {
  const found = Object.entries(contentKeys).map(([type, keys]) => [
    type,
    Object.fromEntries(
      keys.map((key) => [key, contentOf(type, key, context)]).filter(([, value]) => value !== undefined),
    ),
  ]);
  return withBackendAddress(Object.fromEntries(found), origin);
}

function contentOf(type: string, key: string, { locale, is_child }: ContentContext): unknown {
  const record = (is_child && findRecord(entryId(childTypeOf(type), key))) || findRecord(entryId(type, key));
  if (!record) return undefined;
  const fields = inLocale(record, locale?.startsWith('es') ? 'es-US' : 'en-US');
  return /appStrings$/i.test(type) ? fields.value : fields;
}

function inLocale({ fields }: ContentRecord, locale: string): Record<string, unknown> {
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, value[locale] ?? value['en-US']]));
}
