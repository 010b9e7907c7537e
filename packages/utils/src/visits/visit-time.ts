import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getCheckInTimeFrame } from '../dates/check-in-time-frame';
import { dayjs } from '../dates/dayjs';
import { displayVisitTime } from '../dates/display-date';

/** How the clock stands to a visit that is booked: it can be joined "now", or its time has "passed". */
export type VisitTime = 'ahead' | 'now' | 'passed';

/**
 * Every place that tells of a booked visit asks here, so that all say the same. It can be joined from a quarter of an hour
 * before its start until a quarter of an hour after it. Nothing without a start that can be read.
 */
export function getVisitTime(start: Date | undefined, now: number): VisitTime | undefined {
  const ahead = start ? start.getTime() - now : Number.NaN;
  if (Number.isNaN(ahead)) return undefined;
  if (Math.abs(ahead) <= getCheckInTimeFrame()) return 'now';
  return ahead > 0 ? 'ahead' : 'passed';
}

/** In milliseconds. */
const FREE_TIMES_LAST = 10 * 60 * 1000;

/** Whether free times that were read then can be offered without another look: others book, too, and days pass. */
export function areFreeTimesNew(readAt: number, now: number): boolean {
  return now - readAt < FREE_TIMES_LAST && dayjs(now).isSame(readAt, 'day');
}

/** The start of a chat's visit, which comes in seconds, as a number or as text. */
export function readVisitStart(seconds: unknown): Date | undefined {
  const start = Number.parseInt(String(seconds), 10);
  return start > 0 ? new Date(start * 1000) : undefined;
}

export function describeVisitTime(start: Date, time: VisitTime | undefined): string {
  const content = Container.getInstance(Ids.Content);
  if (time === 'now') return content.getString('visit.time.now', '');
  if (time === 'passed') return content.getString('visit.time.passed', '');
  return content.getString('visit.upcoming', '', { time: displayVisitTime(start) });
}
