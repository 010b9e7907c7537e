import type { Bundle } from '#/wire/src/visits';

/** What a search found. FHIR knows no empty list: without a match the bundle has no entries at all. */
export function searchResult<Resource>(matches: Resource[], included: Resource[] = []): Bundle<Resource> {
  const entry = [...included, ...matches].map((resource) => ({ resource }));
  return { resourceType: 'Bundle', type: 'searchset', total: matches.length, entry: entry.length ? entry : undefined };
}
