const DATE_TEXT =
  /^\s*(\d{4})-(\d{1,2})-(\d{1,2})(?:(?:'?T'?|\s+)(\d{1,2}):(\d{2})(?::(\d{2})(?:[.,](\d+))?)?\s*(Z|[+-]\d{2}(?::?\d{2})?)?)?\s*$/i;

/**
 * Reads a date that came as text. A date without a time is local midnight, and a time without a zone is local: birth
 * dates and care-plan days must not move with the phone. An unreadable date is absent.
 */
export function parseDate(text: string | null | undefined): Date | undefined {
  const [, year, month, day, hours = '0', minutes = '0', seconds = '0', fraction = '', zone] =
    DATE_TEXT.exec(text ?? '') ?? [];
  if (!year || !month || !day) return undefined;
  const milliseconds = Number(fraction.slice(0, 3).padEnd(3, '0'));
  const utc = Date.UTC(+year, +month - 1, +day, +hours, +minutes, +seconds, milliseconds);
  // The 30th of February would become a day in March.
  const written = new Date(utc);
  if (written.getUTCMonth() !== +month - 1 || written.getUTCDate() !== +day) return undefined;
  if (zone) return new Date(utc - offsetOf(zone));
  return new Date(+year, +month - 1, +day, +hours, +minutes, +seconds, milliseconds);
}

/** "-05:30", "+0200" and "+02" in milliseconds. */
function offsetOf(zone: string): number {
  const [, sign, hours = '0', minutes = '0'] = /^([+-])(\d{2}):?(\d{2})?$/.exec(zone) ?? [];
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes)) * 60_000;
}
