import type { EstimatedWaitTime } from '#/wire/src/visits';
import { chats } from '../chats/chat';
import { clock } from '../core/clock';

/** In UTC; at other hours fewer clinicians are on duty. */
const DAY_SHIFT = { from: 13, until: 23 };
const MINUTES_FOR_EACH_WAITING = 5;

/** In minutes, by the hour and by how many wait for a clinician already. */
export function estimateWaitTime(): EstimatedWaitTime {
  const hour = new Date(clock.now()).getUTCHours();
  const waiting = chats.current.filter(({ status }) => status === 'pending').length;
  const least = (hour >= DAY_SHIFT.from && hour < DAY_SHIFT.until ? 5 : 15) + waiting * MINUTES_FOR_EACH_WAITING;
  return { totalWaitTimeLowerBound: least, totalWaitTimeUpperBound: least + 15 };
}
