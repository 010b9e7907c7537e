/** What the drawing library does not know: other programs' notes in the document, its style sheet, and filters. */
const UNKNOWN = /:|^(xmlns|class|filter|data-.*)$/;

/** A document's attributes under the names and with the values that the drawing library's elements take. */
export function toElementProps(attributes: Record<string, unknown>, scope: string): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(attributes)
      .map(([name, value]) => [name === 'xlink:href' ? 'href' : name, value] as const)
      .filter(([name, value]) => value !== undefined && !UNKNOWN.test(name))
      .map(([name, value]) => [toCamelCase(name), typeof value === 'string' ? toValue(name, value, scope) : value]),
  );
}

function toCamelCase(name: string): string {
  return name.replace(/-([a-z])/g, (_, letter: string) => letter.toUpperCase());
}

function toValue(name: string, value: string, scope: string): string | number {
  // Ids hold good for a whole page of the browser, and drawing programs give the same ones to every document.
  if (name === 'id') return scope + value;
  if (name === 'href' && value.startsWith('#')) return `#${scope}${value.slice(1)}`;
  // Phones tell numbers from texts.
  return value.trim() && Number.isFinite(Number(value)) ? Number(value) : value.replace('url(#', `url(#${scope}`);
}
