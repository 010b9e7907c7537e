const STRIPPED =
  /[\\\u0021-\u002F\u003A-\u0040\u0060\u007B-\u007E\u02B0-\u02FF\u05EB-\u05FF\u2000-\u206F]|[\u0300-\u036F]|[\u0590-\u05CF]/g;

/** A typed query without punctuation, accents on their own and Hebrew points. */
export function stripQuery(text: string): string {
  return text.replace(STRIPPED, '');
}

/** The items whose name contains the query; the fallback while there is none. */
export function search<Item extends { name: string }>(
  query: string,
  items: Item[] | undefined,
  fallback: Item[] = [],
): Item[] {
  const wanted = stripQuery(query).trim().toLowerCase();
  if (!wanted || !items) return fallback;
  return items.filter(({ name }) => stripQuery(name).toLowerCase().includes(wanted));
}
