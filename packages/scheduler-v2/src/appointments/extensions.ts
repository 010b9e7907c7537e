import { configuration } from '#/utils/src/configuration/configuration';
import type { Extension, VisitExtension } from '#/wire/src/visits';

type Extended = { extension?: Extension[] } | undefined;

export function extensionUrl(path: VisitExtension): string {
  return `${configuration.get('ZELK_EXTENSION_BASE_URL')}/${path}`;
}

/** All entries of that kind, in the record's order. Some kinds repeat, such as a clinician's languages. */
export function findExtensions(record: Extended, path: VisitExtension): Extension[] {
  const wanted = extensionUrl(path);
  return record?.extension?.filter((entry) => entry?.url === wanted) ?? [];
}

/** The text of the first entry of that kind. */
export function readExtension(record: Extended, path: VisitExtension): string | undefined {
  return findExtensions(record, path)[0]?.valueString;
}
