import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { DATE_FORMATS, getDateFormat } from '#/utils/src/dates/date-format';
import { dayjs } from '#/utils/src/dates/dayjs';

/** "03/05/2024"; in Hebrew the month is written out. */
export function getFormattedDate(date: Date | string | number): string {
  const format = getDateFormat(Container.getInstance(Ids.Content).locale);
  return format === DATE_FORMATS.he ? dayjs(date).locale('he').format(format) : dayjs(date).format('MM/DD/YYYY');
}

/** "3:05 PM" */
export function getFormattedTime(date: Date | string | number): string {
  return dayjs(date).format('h:mm A');
}
