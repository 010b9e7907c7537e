import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DATE_FORMATS, getDateFormat } from '#/utils/src/dates/date-format';
import { dayjs } from '#/utils/src/dates/dayjs';
import { getLang } from '#/utils/src/locale/get-lang';

/** "03/05/2024"; in Hebrew the month is written out. */
export function getFormattedDate(date: Date | string | number): string {
  const format = getDateFormat(Container.getInstance(Ids.Content).locale);
  return format === DATE_FORMATS.he ? dayjs(date).locale('he').format(format) : dayjs(date).format('MM/DD/YYYY');
}

/** What an empty field shows. In Spanish a year is an "AAAA". */
export function getDatePlaceholder(pattern: string | undefined): string | undefined {
  const isSpanish = getLang(Container.getInstance(Ids.Content).locale) === 'es';
  return isSpanish ? pattern?.replace('YYYY', 'AAAA') : pattern;
}

/** "3:05pm" */
export function getFormattedTime(date: Date | string | number): string {
  return dayjs(date).format('h:mma');
}
