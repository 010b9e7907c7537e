/** An entry or asset as the content service hands it out: links unresolved, a value a locale for every field. */
export interface ContentRecord {
  sys: { id: string; type: string; contentType?: { sys: { type: 'Link'; linkType: 'ContentType'; id: string } } };
  fields: Record<string, Record<string, unknown>>;
}

/** Types whose entries are named by `key`; the others have a `shortCode`. */
const NAMED_BY_KEY = [
  'appStrings',
  'pedsAppStrings',
  'longAppStrings',
  'pedsLongAppStrings',
  'appPics',
  'careService',
  'coordinates',
  'pedsChildCoordinates',
  'location',
  'productOffer',
  'productOfferItem',
  'promoCompChecklistSection',
  'PromoCompCta',
  'promoCompLandingPage',
  'promoCompListItem',
  'promoCompItemsContainerSection',
];

/** An entry with its fields in English, and in Spanish where there is a translation. */
export function entry(
  type: string,
  code: string,
  english: Record<string, unknown>,
  spanish: Record<string, unknown> = {},
): ContentRecord {
  const named = { [NAMED_BY_KEY.includes(type) ? 'key' : 'shortCode']: code, ...english };
  return {
    sys: {
      id: entryId(type, code),
      type: 'Entry',
      contentType: { sys: { type: 'Link', linkType: 'ContentType', id: type } },
    },
    fields: Object.fromEntries(
      Object.entries(named).map(([name, value]) => [
        name,
        { 'en-US': value, ...(name in spanish && { 'es-US': spanish[name] }) },
      ]),
    ),
  };
}

/** The entry, and its twin for children: a look-up for a child never falls back to the adults' entry. */
export function entryForAllAges(
  type: string,
  code: string,
  fields: Record<string, unknown>,
  forChild: Record<string, unknown> = {},
): ContentRecord[] {
  return [entry(type, code, fields), entry(childTypeOf(type), code, { ...fields, ...forChild })];
}

export function childTypeOf(type: string): string {
  return `peds${type.charAt(0).toUpperCase()}${type.slice(1)}`;
}

export function entryId(type: string, code: string): string {
  return `${type}.${code}`;
}

export function linkTo(linkType: 'Entry' | 'Asset', id: string) {
  return { sys: { type: 'Link', linkType, id } };
}
