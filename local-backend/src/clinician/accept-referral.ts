import { WidgetActionKeys } from '#/wire/src/messages/referral';
import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import { refuse } from '../core/refuse';
import { write } from './doctor-service';
import { visitOf } from './visit';

/** A footer action that a referral's button sends. Any other is not looked at. */
export function acceptReferral(chat: Chat, key: unknown): void {
  const { phase } = visitOf(chat);
  if (key === WidgetActionKeys.preventativeWellnessVisit) {
    write(chat, 'Good. Our team will write to you with some times for your wellness visit.');
  }
  // A booked visit has a button of its own with this key.
  if (key !== WidgetActionKeys.liveVisit || phase === 'booked') return;
  const offer = chat.messages.findLast(({ data }) => Object(data?.button).action?.type === 'start_live_visit');
  if (Number(offer?.data?.expires_at) <= clock.now()) refuse(409, 'offer_expired');
  if (offer && phase === 'with_clinician') write(chat, 'Thank you. I’ll call you here in a moment.');
}

/** Once for each visit. */
export function checkIn(chat: Chat): void {
  if (chat.isCheckedIn) {
    refuse(409, 'already_checked_in', {
      title: { value: 'You’re already checked in' },
      body: { value: 'Your clinician knows that you are here, and will be with you soon.' },
    });
  }
  chat.isCheckedIn = true;
  if (chat.status === 'in_progress') write(chat, 'Thank you, you’re checked in.');
}
