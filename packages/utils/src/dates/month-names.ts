import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

const ENGLISH_MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

/** In the member's language, January first. */
export function getMonthsStrings(): string[] {
  const content = Container.getInstance(Ids.Content);
  return ENGLISH_MONTHS.map((name, index) => content.getString(`common.month.${index + 1}`, name));
}

/** "March 2024", in English; the month counts from 0. */
export function monthYearDateString(month: number, year: number): string {
  const name = ENGLISH_MONTHS[month];
  if (!name) throw new Error('invalid month value provided, it must be between 0-11 inclusive');
  return `${name} ${year}`;
}
