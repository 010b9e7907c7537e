import { WidgetActionKeys } from '#/wire/src/messages/referral';
import type { Chat } from '../chats/chat';
import { clock } from '../core/clock';
import { refuse } from '../core/refuse';
import { words } from './sendable';
import { speak } from './speak';
import { visitOf } from './visit';

/** A footer action that a referral's button sends. Any other is not looked at. */
export function acceptReferral(chat: Chat, key: unknown): void {
  const { phase } = visitOf(chat);
  if (key === WidgetActionKeys.preventativeWellnessVisit) {
    speak(chat, [words('Good. Our team will write to you with some times for your wellness visit.')]);
  }
  // A booked visit has a button of its own with this key.
  if (key !== WidgetActionKeys.liveVisit || phase === 'booked') return;
  const offer = chat.messages.findLast(({ data }) => Object(data?.button).action?.type === 'start_live_visit');
  if (Number(offer?.data?.expires_at) <= clock.now()) refuse(409, 'offer_expired');
  if (offer && phase === 'with_clinician') speak(chat, [words('Thank you. I’ll call you here in a moment.')]);
}
