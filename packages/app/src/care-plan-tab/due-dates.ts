import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getDateFormat } from '#/utils/src/dates/date-format';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { getLang } from '#/utils/src/locale/get-lang';
import type { Imaging, LabOrder } from '#/wire/src/care-plan';

const LAB_TAKES = 5;
const IMAGING_TAKES = 7;

/** Both count from now where the order has no date. */
export function getLabDueDate({ createdDate, order }: LabOrder, now = new Date()): Date {
  return parseDate(order?.futureSubmitDate) ?? daysAfter(parseDate(createdDate) ?? now, LAB_TAKES);
}

export function getImagingDueDate({ createdDate }: Imaging, now = new Date()): Date {
  return daysAfter(parseDate(createdDate) ?? now, IMAGING_TAKES);
}

const daysAfter = (date: Date, days: number) => dayjs(date).add(days, 'day').toDate();

/** By the content's language's own pattern, unless another is given. */
export function formatDate(date: Date, pattern?: string): string {
  const { locale } = Container.getInstance(Ids.Content);
  return dayjs(date)
    .locale(getLang(locale))
    .format(pattern ?? getDateFormat(locale));
}

/** "ORDER DATE MARCH 05, 2026"; nothing where there is no date. */
export function orderDateLine(label: string, date: string | undefined): string | undefined {
  const parsed = parseDate(date);
  return parsed && `${label} ${formatDate(parsed)}`.toLocaleUpperCase();
}
