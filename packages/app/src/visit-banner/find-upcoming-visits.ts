import { getCheckInTimeFrame } from '#/utils/src/dates/check-in-time-frame';
import type { ChatRecord } from '../store/chats/process-case';

export interface UpcomingVisit {
  chatId: string;
  caseId: string | undefined;
  memberId: string | undefined;
  start: Date;
}

const SHOWN = 3;

/** The next ones of the whole family, or of one member: the earliest first, each until it can no longer be joined. */
export function findUpcomingVisits(
  chats: Array<ChatRecord | undefined>,
  now: number,
  memberId?: string,
): UpcomingVisit[] {
  return chats
    .flatMap((chat): UpcomingVisit[] => {
      const start = Number(chat?.scheduled_appointment?.appointment?.startTime) * 1000;
      const isAhead = start + getCheckInTimeFrame() > now;
      if (!chat?._id || chat.isHidden || !isAhead || (memberId && chat.memberId !== memberId)) return [];
      return [{ chatId: chat._id, caseId: chat.chief_case_id, memberId: chat.memberId, start: new Date(start) }];
    })
    .sort((one, other) => Number(one.start) - Number(other.start))
    .slice(0, SHOWN);
}
