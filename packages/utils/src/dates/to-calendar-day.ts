import { DOB_DATE_FORMAT } from './birth-dates';
import { dayjs } from './dayjs';

/**
 * "YYYY-MM-DD", as birth and expiry dates are sent: the local day of a date, or the day that a text begins with. A text
 * read as a moment would move to the day before wherever clocks are behind UTC.
 */
export function toCalendarDay(date: Date | string | undefined): string | undefined {
  if (date instanceof Date) return dayjs(date).format(DOB_DATE_FORMAT);
  return /^\d{4}-\d{2}-\d{2}/.exec(date ?? '')?.[0];
}
