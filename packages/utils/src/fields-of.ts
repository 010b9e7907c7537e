/** What a value from outside holds, to be looked at field by field. Nothing where it is no record. */
export function fieldsOf(value: unknown): Record<string, unknown> {
  // Not a copy, which would lack what an object gets from its class.
  return typeof value === 'object' ? Object(value) : {};
}
