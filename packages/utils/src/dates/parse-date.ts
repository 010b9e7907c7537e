const DATE_TEXT =
  /^\s*(\d{4})-(\d{1,2})-(\d{1,2})(?:(?:'?T'?|\s+)(\d{1,2}):(\d{2})(?::(\d{2})(?:[.,](\d+))?)?\s*(Z|[+-]\d{2}(?::?\d{2})?)?)?\s*$/i;

/**
 * Reads a date that came as text. A date without a time is local midnight, and a time without a zone is local: birth
 * dates and care-plan days must not move with the phone. An unreadable date is absent.
 */
export function parseDate(text: string | null | undefined): Date | undefined {
  // Calendars have thousands of dates, and destructuring the match would take longer than finding it.
  const match = DATE_TEXT.exec(text ?? '');
  if (!match) return undefined;
  const year = Number(match[1]);
  const month = Number(match[2]) - 1;
  const day = Number(match[3]);
  const hours = Number(match[4] ?? 0);
  const minutes = Number(match[5] ?? 0);
  const seconds = Number(match[6] ?? 0);
  const milliseconds = match[7] ? Number(match[7].slice(0, 3).padEnd(3, '0')) : 0;
  const utc = Date.UTC(year, month, day, hours, minutes, seconds, milliseconds);
  // The 30th of February would become a day in March.
  const written = new Date(utc);
  if (written.getUTCMonth() !== month || written.getUTCDate() !== day) return undefined;
  if (match[8]) return new Date(utc - offsetOf(match[8]));
  return new Date(year, month, day, hours, minutes, seconds, milliseconds);
}

/** "-05:30", "+0200" and "+02" in milliseconds. */
function offsetOf(zone: string): number {
  if (zone === 'Z') return 0;
  const [, sign, hours = '0', minutes = '0'] = /^([+-])(\d{2}):?(\d{2})?$/.exec(zone) ?? [];
  return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes)) * 60_000;
}
