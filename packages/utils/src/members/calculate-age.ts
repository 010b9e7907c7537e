import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';

/** Whole years from a birth date, "YYYY-MM-DD"; none without a readable one. */
export function calculateAge(birthDate: string | undefined, now: Date = new Date()): number | undefined {
  const birth = parseDate(birthDate);
  return birth && dayjs(now).diff(birth, 'year');
}
