/** What a value from outside holds, to be looked at field by field. Nothing where it is no record. */
export function fieldsOf(value: unknown): Record<string, unknown> {
  return typeof value === 'object' ? { ...value } : {};
}
