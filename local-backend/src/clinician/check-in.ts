import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import { refuse } from '../core/refuse';
import { words } from './sendable';
import { speak } from './speak';

/** Once for each visit, and at its time. Whom the clinician asks to check in may have none that is booked. */
export function checkInToChat(chat: Chat): void {
  if (chat.visitAt) refuseUnlessItsTime(chat.visitAt * 1000);
  if (chat.isCheckedIn) {
    refuse(409, 'already_checked_in', {
      title: { value: 'You’re already checked in' },
      body: { value: 'Your clinician knows that you are here, and will be with you soon.' },
    });
  }
  chat.isCheckedIn = true;
  if (chat.status === 'in_progress') speak(chat, [words('Thank you, you’re checked in.')]);
}

/** In milliseconds, before and after the visit's start. */
const CHECK_IN_FRAME = 15 * 60 * 1000;

export function isTimeToCheckIn({ visitAt = 0 }: Chat): boolean {
  return isItsTime(visitAt * 1000);
}

const isItsTime = (start: number) => Math.abs(start - clock.now()) <= CHECK_IN_FRAME;

/** `start` is in milliseconds. */
export const isMissed = (start: number): boolean => start < clock.now() - CHECK_IN_FRAME;

/** `start` is in milliseconds. */
export function refuseUnlessItsTime(start: number): void {
  if (isItsTime(start)) return;
  const isAhead = start > clock.now();
  refuse(409, 'not_its_time', {
    title: { value: isAhead ? 'It’s too early to check in' : 'Your visit’s time has passed' },
    body: {
      value: isAhead ? 'You can check in from 15 minutes before your visit.' : 'Please choose a new time for it.',
    },
  });
}
