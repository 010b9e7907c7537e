/*
 * Serves month names to two kinds of reader. The member's list is looked up in the content service
 * by key, while the month with its year takes the English name straight from the table, whatever
 * the member's language.
 */
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';

/** Each with its name in English. */
const MONTHS: Array<[key: TextKey, name: string]> = [
  ['common.month.1', 'January'],
  ['common.month.2', 'February'],
  ['common.month.3', 'March'],
  ['common.month.4', 'April'],
  ['common.month.5', 'May'],
  ['common.month.6', 'June'],
  ['common.month.7', 'July'],
  ['common.month.8', 'August'],
  ['common.month.9', 'September'],
  ['common.month.10', 'October'],
  ['common.month.11', 'November'],
  ['common.month.12', 'December'],
];

/** In the member's language, January first. */
export function getMonthsStrings(): string[] {
  const content = Container.getInstance(Ids.Content);
  // Spreads each pair into getString's first two arguments, the key and the English name.
  return MONTHS.map((month) => content.getString(...month));
}

/** "March 2024", in English; the month counts from 0. */
export function monthYearDateString(month: number, year: number): string {
  // An index outside the table, such as 12 or -1, falls to the empty list, so the name is
  // undefined and the error below is thrown.
  const [, name] = MONTHS[month] ?? [];
  if (!name) throw new Error('invalid month value provided, it must be between 0-11 inclusive');
  return `${name} ${year}`;
}
