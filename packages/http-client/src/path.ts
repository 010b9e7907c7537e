/** A piece of a path that is written as it is. */
export class PathPart {
  constructor(readonly text: string) {}
}

/** Writes a path in which each value is one segment, whatever characters it holds. */
export function path(texts: TemplateStringsArray, ...values: Array<string | PathPart>): string {
  const segments = values.map((value) => (value instanceof PathPart ? value.text : encodeURIComponent(value)));
  return String.raw({ raw: texts }, ...segments);
}
