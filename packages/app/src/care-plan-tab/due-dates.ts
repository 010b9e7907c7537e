import { dayjs } from '#/utils/src/dates/dayjs';
import { formatDate } from '#/utils/src/dates/display-date';
import { parseDate } from '#/utils/src/dates/parse-date';
import type { ImagingRecord, LabOrderRecord } from '#/wire/src/care-plan';

const LAB_TAKES = 5;
const IMAGING_TAKES = 7;

/** Both count from now where the order has no date. */
export function getLabDueDate({ createdDate, order }: LabOrderRecord, now = new Date()): Date {
  return parseDate(order?.futureSubmitDate) ?? daysAfter(parseDate(createdDate) ?? now, LAB_TAKES);
}

export function getImagingDueDate({ createdDate }: ImagingRecord, now = new Date()): Date {
  return daysAfter(parseDate(createdDate) ?? now, IMAGING_TAKES);
}

/** The due date has passed. A test can still be done on the day itself. */
export const isOverdue = (lab: LabOrderRecord, now = new Date()): boolean =>
  dayjs(getLabDueDate(lab, now)).isBefore(now, 'day');

const daysAfter = (date: Date, days: number) => dayjs(date).add(days, 'day').toDate();

/** "ORDER DATE MARCH 05, 2026"; nothing where there is no date. */
export function orderDateLine(label: string, date: string | undefined): string | undefined {
  const parsed = parseDate(date);
  return parsed && `${label} ${formatDate(parsed)}`.toLocaleUpperCase();
}
