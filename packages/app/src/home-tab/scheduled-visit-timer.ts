import { inThisSession } from '#/utils/src/async/session-scope';
import { getCheckInTimeFrame } from '#/utils/src/dates/check-in-time-frame';
import { serviceNow } from '#/utils/src/dates/service-time';
import { getVisitTime, readVisitStart } from '#/utils/src/visits/visit-time';
import type { ListedChat } from '../store/chats/listed-chat';

export type ChatWithVisit = Pick<ListedChat, '_id'> &
  Partial<Pick<ListedChat, 'scheduled_appointment' | 'visitSubtype' | 'zelkmdStatus' | 'isLiveVisit'>>;

/** A timer of more than 24.8 days would fire at once, so long waits are cut into days. */
const LONGEST_WAIT = 24 * 60 * 60 * 1000;

/** Calls back once when the check-in for the nearest scheduled visit opens. */
export class ScheduledVisitTimer {
  /** Stays after the timer has fired, so that a visit is announced once. */
  private visit: { chatId: string; startTime: number } | undefined;
  private timerId: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly onDue: (chatId: string) => void) {}

  follow(chats: readonly ChatWithVisit[]): void {
    const chat = getNearestChatWithScheduledVisit(chats, serviceNow());
    if (chat && chat._id === this.visit?.chatId && startOf(chat) === this.visit.startTime && needsCheckIn(chat)) return;
    this.cancel();
    if (!chat || !needsCheckIn(chat)) return;
    this.visit = { chatId: chat._id, startTime: startOf(chat) };
    this.wait(chat._id, startOf(chat), inThisSession());
  }

  cancel(): void {
    clearTimeout(this.timerId);
    this.visit = undefined;
  }

  private wait(chatId: string, startTime: number, isSameUser: () => boolean): void {
    const timeLeft = () => getTimeToLaunch(startTime, serviceNow());
    this.timerId = setTimeout(
      () => {
        if (!isSameUser()) return;
        // A phone that slept may wake after the check-in has closed.
        const left = timeLeft();
        if (left === 0) this.onDue(chatId);
        else if (left > 0) this.wait(chatId, startTime, isSameUser);
      },
      Math.min(timeLeft(), LONGEST_WAIT),
    );
  }
}

/** Visits whose check-in has closed don't count. Of two at one time, the first in the list. */
export function getNearestChatWithScheduledVisit(
  chats: readonly ChatWithVisit[],
  now: number,
): ChatWithVisit | undefined {
  return chats
    .filter((chat) => getTimeToLaunch(startOf(chat), now) >= 0)
    .sort((one, other) => startOf(one) - startOf(other))[0];
}

/** Milliseconds until the check-in opens: 0 while it is open, −1 once it has closed or without a start in seconds. */
export function getTimeToLaunch(startTime: number, now: number): number {
  const time = getVisitTime(readVisitStart(startTime), now);
  if (!time || time === 'passed') return -1;
  return time === 'now' ? 0 : startTime * 1000 - getCheckInTimeFrame() - now;
}

export function isLiveNow({ zelkmdStatus, isLiveVisit }: ChatWithVisit): boolean {
  return zelkmdStatus === 'in_progress' && isLiveVisit === true;
}

/** Nobody checks in for a health review, or for a visit that has begun. */
function needsCheckIn(chat: ChatWithVisit): boolean {
  const isHealthReview =
    chat.scheduled_appointment?.appointment?.visitTypeReason === 'health_review' &&
    chat.visitSubtype === 'primary_care_health_review_visit';
  return !isHealthReview && !isLiveNow(chat);
}

function startOf({ scheduled_appointment }: ChatWithVisit): number {
  return Number.parseInt(String(scheduled_appointment?.appointment?.startTime), 10);
}
