/** Where a request goes. `route` is the same without the values in it, which would tell a log too much. */
export interface Path {
  url: string;
  route: string;
}

/** Writes a path in which each value is one segment, whatever characters it holds. Paths can be put together. */
export function path(texts: TemplateStringsArray, ...values: Array<string | Path>): Path {
  const parts = values.map((value) => (typeof value === 'string' ? { url: toSegment(value), route: '…' } : value));
  return {
    url: String.raw({ raw: texts }, ...parts.map(({ url }) => url)),
    route: String.raw({ raw: texts }, ...parts.map(({ route }) => route)),
  };
}

/** Nothing and dots would lead to another route: without its id, the removal of one member is that of all. */
function toSegment(value: string): string {
  if (/^\.{0,2}$/.test(value)) throw new Error(`"${value}" can not be part of a path`);
  return encodeURIComponent(value);
}
