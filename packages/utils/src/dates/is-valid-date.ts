/**
 * A Date made from unreadable text is still an instance of Date, so its time is tested for NaN
 * too.
 */
export function isValidDate(value: unknown): value is Date {
  return value instanceof Date && !Number.isNaN(value.getTime());
}
