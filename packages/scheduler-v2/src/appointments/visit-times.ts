import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { ALLOW_CHECK_IN_INTERVAL_MINUTES } from './constants';

/** By the phone's clock, wherever the clinic is; empty without a readable start. */
export function formatVisitTime(start: string | undefined): string {
  const date = parseDate(start);
  return date ? dayjs(date).format('MMM DD, h:mm A') : '';
}

/** From when on the member can check in; empty without a readable start. */
export function formatCheckIn(start: string | undefined): string {
  const date = parseDate(start);
  if (!date) return '';
  const slotCheckInTime = dayjs(date).subtract(ALLOW_CHECK_IN_INTERVAL_MINUTES, 'minute').format('h:mm A');
  return Container.getInstance(Ids.Content).getString(
    'scheduler.v2.check-in.time.warning',
    `Check-in ${ALLOW_CHECK_IN_INTERVAL_MINUTES} minutes before the appointment starts`,
    { slotCheckInTime },
  );
}
