import { getVisitTime, readVisitStart } from '#/utils/src/visits/visit-time';
import type { ChatRecord } from '../store/chats/process-case';
import { CARE_TEAM } from './find-visit-for-banner';

export interface UpcomingVisit {
  chatId: string;
  caseId: string | undefined;
  memberId: string | undefined;
  start: Date;
}

const SHOWN = 3;
/** For whoever is late, or whose phone has the wrong date. */
const KEPT = 24 * 60 * 60 * 1000;

/** The next ones, or only those whose time has come, the earliest first. One that was missed stays for a day, after those. */
export function findUpcomingVisits(chats: ChatRecord[], now: number, isDueOnly = false): UpcomingVisit[] {
  const isMissed = ({ start }: UpcomingVisit) => getVisitTime(start, now) === 'passed';
  return chats
    .flatMap((chat): UpcomingVisit[] => {
      const start = getBookedStart(chat, now);
      if (!chat._id || chat.isHidden || !start) return [];
      if (isDueOnly && getVisitTime(start, now) === 'ahead') return [];
      return start.getTime() + KEPT > now
        ? [{ chatId: chat._id, caseId: chat.chief_case_id, memberId: chat.memberId, start }]
        : [];
    })
    .sort((one, other) => Number(one.start) - Number(other.start))
    .sort((one, other) => Number(isMissed(one)) - Number(isMissed(other)))
    .slice(0, SHOWN);
}

/** Those in which a clinician is with a member of the family. */
export function findLiveVisits<Chat extends Pick<ChatRecord, 'type' | 'isHidden' | 'zelkmdStatus'>>(
  chats: Array<Chat | undefined>,
): Chat[] {
  return chats
    .filter((chat) => chat !== undefined)
    .filter(({ type, isHidden, zelkmdStatus }) => type !== CARE_TEAM && !isHidden && zelkmdStatus === 'in_progress');
}

/** Of each member, the newest chat in which something that a clinician or a laboratory has written is unread. */
export function findNews(chats: ChatRecord[]): ChatRecord[] {
  const isUnread = ({ type, isHidden, zelkmdStatus = 'none', unreadCount = 0 }: ChatRecord) =>
    !isHidden && unreadCount > 0 && (type === CARE_TEAM || zelkmdStatus !== 'none');
  const writtenAt = ({ lastMessage }: ChatRecord) => lastMessage?.timestamp ?? 0;
  const unread = chats.filter(isUnread).sort((one, other) => writtenAt(other) - writtenAt(one));
  return unread.filter(({ memberId }, index) => index === unread.findIndex((chat) => chat.memberId === memberId));
}

/** When the chat's next visit is. Whoever is with a clinician is in the one whose time has come. */
export function getBookedStart(
  { scheduled_appointment, zelkmdStatus }: Pick<ChatRecord, 'scheduled_appointment' | 'zelkmdStatus'>,
  now: number,
): Date | undefined {
  const start = readVisitStart(scheduled_appointment?.appointment?.startTime);
  return zelkmdStatus === 'in_progress' && getVisitTime(start, now) !== 'ahead' ? undefined : start;
}
